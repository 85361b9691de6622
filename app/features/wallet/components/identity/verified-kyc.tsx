import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { StatusAnimation } from '#/components/status-animation';
import { quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** The marketplace has verified who the user is. */
export const VerifiedKyc = () => (
  <View style={styles.notice}>
    <StatusAnimation status="success" />
    <T
      role="heading"
      title="verification_successful"
      intlType="wallet"
      textStyle={[Typography.style.header2(), styles.text]}
    />
    <T
      title="verification_successful_description"
      intlType="wallet"
      color={quietTextColor}
      textStyle={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  notice: { flex: 1, justifyContent: 'center', gap: 12 },
  text: { textAlign: 'center' },
});
