import { useLayoutEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { NavHeaderRight } from './nav-header-right';

/** A sheet of further options, and the header's button that opens it. The button is only there if there are some. */
export function useHeaderMenu(hasOptions: boolean) {
  const navigation = useNavigation();
  const [visible, setVisible] = useState(false);
  useLayoutEffect(() => {
    const button = () => (
      <NavHeaderRight
        icon="ellipsis-horizontal"
        size={24}
        label="more_options"
        onPress={() => setVisible(true)}
      />
    );
    navigation.setOptions({ headerRight: hasOptions ? button : undefined });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, hasOptions]);
  return { visible: visible && hasOptions, visibleFun: () => setVisible(false) };
}
