import type { ComponentType } from 'react';
import type { OnboardingRoutes } from '#/core/navigation/route-params';
import PreferenceScreen from '#/features/onboarding/screens/preference-screen';
import { later } from './later';
import SplashScreen from './screens/splash-screen';

/** The first run, "splash" first. */
const screens: Record<keyof OnboardingRoutes, ComponentType> = {
  splash: SplashScreen,
  AppTransparency: later((screens) => screens.AppTransparencyScreen),
  Setup: PreferenceScreen,
  IntermSetup: later((screens) => screens.IntermSetupScreen),
};

export const onboardingScreens = Object.entries(screens).map(([name, component]) => ({ name, component }));
