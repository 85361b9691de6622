import type { ReactNode } from 'react';

interface ShouldRenderProps {
  shouldRender?: unknown;
  children?: ReactNode;
}

/** Shows its children on a condition. They are made in any case, so guard what they read by itself. */
export function ShouldRender({ shouldRender, children }: ShouldRenderProps) {
  return shouldRender ? children : null;
}
