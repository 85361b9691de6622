import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowSize } from '#/platform/window-size';
import { headerMargin } from './header-margin';
import { NavHeaderLeft } from './nav-header-left';
import { SafePage } from './safe-page';
import { Skeleton, type SkeletonShape } from './skeleton';

const margin = 14;

/** A field over lines of text, as far down as the window reaches. */
function Lines() {
  const { width, height } = useWindowSize();
  const field: SkeletonShape = { x: margin, y: 8, width: width - 2 * margin, height: 36, radius: 8 };
  const rows = Array.from({ length: Math.ceil(height / 54) }, (_, row) => ({
    x: margin,
    y: 74 + 54 * row,
    width: width * [0.5, 0.35, 0.42][row % 3],
    height: 14,
    radius: 7,
  }));
  return <Skeleton width={width} height={height} shapes={[field, ...rows]} />;
}

interface PageFrameProps {
  /** For pages that draw their header themselves: a key of the dictionary, or an empty text. */
  title?: string;
  canGoBack?: boolean;
  /** What to show in place of the skeleton. */
  children?: ReactNode;
}

/** What a page shows until its script is there. */
export function PageFrame({ title, canGoBack, children = <Lines /> }: PageFrameProps) {
  return (
    <SafePage safeEdgesTop={title !== undefined}>
      {title !== undefined && (
        <View style={styles.header}>
          <NavHeaderLeft title={title} canGoBack={canGoBack} />
        </View>
      )}
      {children}
    </SafePage>
  );
}

/** The same for pages over the tabs that draw their header themselves. */
export const OverlayFrame = () => <PageFrame title="" canGoBack />;

const styles = StyleSheet.create({
  header: { height: 64, justifyContent: 'center', paddingHorizontal: headerMargin },
});
