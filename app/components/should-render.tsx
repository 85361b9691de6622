import type { ReactNode } from 'react';

interface ShouldRenderProps {
  shouldRender?: unknown;
  children?: ReactNode;
}

/**
 * Shows its children on a condition. The caller creates them in any case, so what they read must exist even when they
 * don't show.
 */
export function ShouldRender({ shouldRender, children }: ShouldRenderProps) {
  return shouldRender ? children : null;
}
