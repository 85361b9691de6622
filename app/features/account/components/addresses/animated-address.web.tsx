import type { ReactNode } from 'react';

/** The library that moves cards on phones is too heavy for a browser. */
export const AnimatedAddress = ({ children }: { index: number; children: ReactNode }) => children;
