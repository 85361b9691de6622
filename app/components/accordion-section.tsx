import type { ReactNode } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import Feather from '@expo/vector-icons/Feather';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';
import { Unfolding, useUnfolding } from './unfolding';

export interface AccordionSectionProps {
  /** A key of the dictionary. */
  title: string;
  /** A key of the namespace `intlType`, shown under the title. */
  description?: string;
  intlType?: LookupOptions['ns'];
  /** Shows a check mark at the row's end in place of the chevron. */
  checkBox?: boolean;
  selected?: boolean;
  children?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  bodyContainerStyle?: StyleProp<ViewStyle>;
  innerBodyContainerStyle?: StyleProp<ViewStyle>;
}

interface OpenState {
  open: boolean;
  onPress: () => void;
}

/** A title row over a body that slides open under it. The caller says whether it is open. */
export function AccordionSection({
  title,
  description,
  intlType,
  checkBox,
  selected,
  children,
  titleStyle,
  descriptionStyle,
  titleContainerStyle,
  bodyContainerStyle,
  innerBodyContainerStyle,
  open,
  onPress,
}: AccordionSectionProps & OpenState) {
  const between = useUnfolding(open);
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={open}
        style={[styles.titleRow, titleContainerStyle]}
        onPress={onPress}
      >
        <View style={styles.texts}>
          <T title={title} textStyle={[Typography.style.standardU(), styles.title, titleStyle]} />
          {description ? (
            <T
              title={description}
              intlType={intlType}
              textStyle={[Typography.style.standardU(), descriptionStyle]}
            />
          ) : null}
        </View>
        {checkBox ? (
          <Feather
            aria-hidden
            name="check-circle"
            size={20}
            color={selected ? Colors.primaryColor : Colors.disabledGrey}
          />
        ) : (
          <Animated.View style={{ transform: [{ rotate: between('0deg', '180deg') }] }}>
            <MaterialIcons aria-hidden name="keyboard-arrow-down" size={25} color={Colors.black} />
          </Animated.View>
        )}
      </Pressable>
      <Unfolding open={open} style={[styles.body, bodyContainerStyle]} contentStyle={innerBodyContainerStyle}>
        {children}
      </Unfolding>
    </>
  );
}

const styles = StyleSheet.create({
  titleRow: {
    ...Mixins.rowBetween,
    height: 50,
    padding: 10,
    marginBottom: 3,
    backgroundColor: Colors.background,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  texts: { flexShrink: 1 },
  title: { textTransform: 'capitalize' },
  body: { backgroundColor: Colors.background },
});
