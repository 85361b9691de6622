import type { ReactNode } from 'react';
import { View } from 'react-native';
import { T } from '#/components/basic';
import { Typography } from '#/theme/typography';

interface LabelledFieldProps {
  /** A key of the dictionary. */
  label: string;
  children: ReactNode;
}

/** A field that isn't typed into, below the same label as the text fields of its form. */
export const LabelledField = ({ label, children }: LabelledFieldProps) => (
  <View>
    <T title={label} textStyle={Typography.style.subTextLight()} />
    {children}
  </View>
);
