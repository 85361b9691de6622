import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface SectionProps {
  /** A key of the namespace "product". */
  title?: string;
  /** Stands at the end of the title's row. */
  action?: ReactNode;
  children?: ReactNode;
}

/** The frame of each part of the checkout. */
export const Section = ({ title, action, children }: SectionProps) => (
  <View style={styles.section}>
    {title !== undefined && (
      <View style={styles.head}>
        <T
          role="heading"
          title={title}
          intlType="product"
          textStyle={[Typography.style.standardBold(), styles.title]}
        />
        {action}
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingHorizontal: 20 },
  head: { ...Mixins.rowBetween, gap: 12, minHeight: 32, marginBottom: 4 },
  title: { flexShrink: 1 },
});
