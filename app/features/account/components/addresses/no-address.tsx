import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Stands in a list of saved addresses while there are none. */
export const NoAddress = () => (
  <View style={styles.empty}>
    <T title="no_saved_address" intlType="address" textStyle={Typography.style.header3()} />
    <T title="no_saved_address_msg" intlType="address" color={quietTextColor} textStyle={styles.message} />
  </View>
);

const styles = StyleSheet.create({
  empty: { ...Mixins.columnCenter, flex: 1, gap: 8, padding: 24 },
  message: { textAlign: 'center' },
});
