import { Fragment, type ComponentType, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { KeyboardAwareScrollViewProps } from 'react-native-keyboard-controller';

/** Browsers bring the focused field into view by themselves. */
export const KeyboardAwareScrollView = ScrollView as ComponentType<KeyboardAwareScrollViewProps>;
export const KeyboardProvider: ComponentType<{ children?: ReactNode }> = Fragment;
