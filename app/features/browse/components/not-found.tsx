import { StyleSheet, View } from 'react-native';
import { T, ToldText } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface NotFoundProps {
  /** A key of "product", with what was looked for as its value. */
  title: string;
  searchValue: string;
}

/** Says that a search found nothing, and what may help. */
export const NotFound = ({ title, searchValue }: NotFoundProps) => (
  <View style={styles.note}>
    <ToldText
      role="status"
      title={title}
      intlType="product"
      value={searchValue}
      textStyle={[Typography.style.header3(), styles.text]}
    />
    <T title="double_check_the_spelling" intlType="product" color={Colors.iconGrey} textStyle={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  note: { ...Mixins.columnCenter, gap: 8, padding: 24 },
  text: { textAlign: 'center' },
});
