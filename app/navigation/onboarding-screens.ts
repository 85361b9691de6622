import type { ComponentType } from 'react';
import type { OnboardingRoutes } from '#/core/navigation/route-params';
import SplashScreen from './screens/splash-screen';

/** The first run, "splash" first. */
const screens: Partial<Record<keyof OnboardingRoutes, ComponentType>> = {
  splash: SplashScreen,
};

export const onboardingScreens = Object.entries(screens).map(([name, component]) => ({ name, component }));
