import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';
import { Colors } from '#/theme/colors';
import { LastingMessages } from './flash-messages';

export interface SafePageProps {
  children?: ReactNode;
  /** Also keeps clear of the notch and the status bar, for screens without a header. */
  safeEdgesTop?: boolean;
  safeEdgesBottom?: boolean;
}

/** The white page that both containers draw on, with the messages that stay until they are tapped. */
export function SafePage({
  children,
  safeEdgesTop = false,
  safeEdgesBottom = false,
  style,
}: SafePageProps & { style?: StyleProp<ViewStyle> }) {
  const edges: Edge[] = ['left', 'right'];
  if (safeEdgesTop) edges.push('top');
  if (safeEdgesBottom) edges.push('bottom');
  return (
    <SafeAreaView edges={edges} style={[{ flex: 1, backgroundColor: Colors.background }, style]}>
      <LastingMessages />
      {children}
    </SafeAreaView>
  );
}
