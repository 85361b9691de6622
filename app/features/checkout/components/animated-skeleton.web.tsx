import type { ReactNode } from 'react';

/** The library that moves it on phones is too heavy for a browser. */
export const AnimatedSkeleton = ({ children }: { children: ReactNode }) => children;
