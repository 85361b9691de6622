import type { ReactNode } from 'react';

export interface PinchViewProps {
  children: ReactNode;
  /** False: fingers zoom nothing. */
  enabled?: boolean;
  /** Leaves the picture enlarged when the phone breaks a pinch off, until a double tap or the next pinch. */
  keepsBrokenPinch?: boolean;
  /** Makes the picture a button. The label names it for screen readers. */
  onPress?: () => void;
  label?: string;
}
