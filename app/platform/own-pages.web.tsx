import type { ReactNode } from 'react';

/** What pages of other sites keep in a browser is the browser's, and nobody else can delete it. */
export const OwnPages = ({ children }: { reader?: string; children: ReactNode }) => children;
