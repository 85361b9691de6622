import { RefreshControl as SystemRefreshControl, type RefreshControlProps } from 'react-native';
import { Colors } from '#/theme/colors';

/** Pull to refresh. Every list needs it as its `refreshControl`: `onRefresh` alone does nothing in browsers. */
export function RefreshControl(props: RefreshControlProps) {
  return <SystemRefreshControl tintColor={Colors.primaryColor} colors={[Colors.primaryColor]} {...props} />;
}
