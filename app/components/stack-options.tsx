import { Suspense, type ReactElement } from 'react';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Colors } from '#/theme/colors';

/** A stack whose headers the app fills itself, with `NavHeaderLeft` and `NavHeaderRight`. */
export const flatHeader: NativeStackNavigationOptions = {
  title: '',
  headerBackVisible: false,
  headerShadowVisible: false,
  headerStyle: { backgroundColor: Colors.background },
  contentStyle: { backgroundColor: Colors.background },
};

/** A screen's script is on its way: the page stays plain for that moment. */
export const screenLayout = ({ children }: { children: ReactElement }) => <Suspense>{children}</Suspense>;
