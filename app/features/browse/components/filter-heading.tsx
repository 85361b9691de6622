import { StyleSheet } from 'react-native';
import { T, VarkooDivider } from '#/components/basic';
import { Typography } from '#/theme/typography';

/** The title of a section of the filter screen; a key of its dictionary. */
export const FilterHeading = ({ title }: { title: string }) => (
  <>
    <T
      role="heading"
      title={title}
      intlType="filter"
      textStyle={[Typography.style.standardBold(), styles.title]}
    />
    <VarkooDivider small noMargin />
  </>
);

const styles = StyleSheet.create({ title: { paddingVertical: 16, textAlign: 'center' } });
