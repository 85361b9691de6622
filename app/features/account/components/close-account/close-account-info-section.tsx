import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { Typography } from '#/theme/typography';

interface CloseAccountInfoSectionProps {
  /** Both are keys of the namespace "myaccount". */
  title: string;
  description: string;
}

/** What the user should know before closing the account. */
export const CloseAccountInfoSection = ({ title, description }: CloseAccountInfoSectionProps) => (
  <View style={styles.section}>
    <T role="heading" title={title} intlType="myaccount" textStyle={Typography.style.standardBold()} />
    <T title={description} intlType="myaccount" textStyle={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: 20 },
  text: { lineHeight: 21 },
});
