import type { ComponentType } from 'react';
import { later } from '#/components/later';
import type { OnboardingRoutes } from '#/core/navigation/route-params';
import PreferenceScreen from '#/features/onboarding/screens/preference-screen';
import SplashScreen from './screens/splash-screen';

/** The first run, "splash" first. */
const screens: Record<keyof OnboardingRoutes, ComponentType> = {
  splash: SplashScreen,
  AppTransparency: later(() => import('#/features/onboarding/screens/app-transparency-screen')),
  Setup: PreferenceScreen,
  IntermSetup: later(() => import('#/features/onboarding/screens/interm-setup-screen')),
};

export const onboardingScreens = Object.entries(screens).map(([name, component]) => ({ name, component }));
