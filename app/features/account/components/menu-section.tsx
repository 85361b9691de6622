import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { T, VarkooDivider } from '#/components/basic';
import type { LookupOptions } from '#/i18n/translate';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

interface MenuSectionProps {
  /** A key of the dictionary. */
  title?: string;
  intlType?: LookupOptions['ns'];
  children: ReactNode;
}

/** Rows of a menu under a bar that sets them off from those before. */
export function MenuSection({ title, intlType, children }: MenuSectionProps) {
  return (
    <View>
      <VarkooDivider noMargin />
      <View style={styles.rows}>
        {title && (
          <T
            role="heading"
            title={title}
            intlType={intlType}
            textStyle={[Typography.style.header1(), styles.heading]}
          />
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 20, paddingVertical: 12 },
  heading: { fontSize: moderateScale(21), marginVertical: 8, textTransform: 'capitalize' },
});
