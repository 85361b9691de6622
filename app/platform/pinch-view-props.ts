import type { ReactNode } from 'react';

export interface PinchViewProps {
  children: ReactNode;
  /** False: fingers zoom nothing. */
  enabled?: boolean;
  /** Makes the picture a button. The label names it for screen readers. */
  onPress?: () => void;
  label?: string;
}
