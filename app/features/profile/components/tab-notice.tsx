import { StyleSheet, View } from 'react-native';
import { Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import type { ListView } from '#/core/base/paged-list';
import { quietTextColor } from '#/theme/colors';

interface TabNoticeProps {
  list: Pick<ListView<unknown>, 'isLoading' | 'hasFailed' | 'reload'>;
  /** What to say when there is nothing, a key of "profile". */
  empty: string;
}

/** Stands in a profile's tab while it has no rows: they load, could not be loaded, or there are none. */
export const TabNotice = ({ list: { isLoading, hasFailed, reload }, empty }: TabNoticeProps) => (
  <View style={styles.notice}>
    {isLoading ? (
      <Spinner />
    ) : hasFailed && reload ? (
      <FailureNote onRetry={reload} />
    ) : (
      <T title={empty} intlType="profile" size={16} color={quietTextColor} textStyle={styles.text} />
    )}
  </View>
);

const styles = StyleSheet.create({
  notice: { justifyContent: 'center', minHeight: 180, padding: 24 },
  text: { textAlign: 'center' },
});
