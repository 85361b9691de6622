import type { ReactNode } from 'react';

/** The library that moves cards on phones would double a browser's first script. */
export const AnimatedCard = ({ children }: { children: ReactNode }) => children;
