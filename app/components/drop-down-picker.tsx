import { useId, useRef } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { AnchoredLayer } from './anchored-layer';
import { T } from './text';

export interface DropDownItem<Value> {
  /** The text of the entry, not a key: callers translate it. */
  label: string;
  value: Value;
}

export interface DropDownPickerProps<Value> {
  /** A key of the namespace "common", shown while nothing is chosen. */
  placeholder?: string;
  items: DropDownItem<Value>[];
  open: boolean;
  setOpen: (open: boolean) => void;
  value?: Value | null;
  /** The value that counts as chosen while `value` is empty. */
  defaultValue?: Value | null;
  setValue?: (value: Value) => void;
  /** Called with the new choice, after `setValue`. */
  onChangeValue?: (value: Value) => void;
  /** Called when the list closes, with or without a choice. */
  onClose?: () => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the underlined field. */
  customStyle?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  itemStyle?: StyleProp<ViewStyle>;
}

/**
 * A field that opens a list to choose from, above whatever follows it on the screen. The caller keeps the entries,
 * whether the list is open, and what is chosen.
 */
export function UDropDownPicker<Value>({
  placeholder,
  items,
  open,
  setOpen,
  value,
  defaultValue,
  setValue,
  onChangeValue,
  onClose,
  disabled,
  containerStyle,
  customStyle,
  placeholderStyle,
  itemStyle,
}: DropDownPickerProps<Value>) {
  const field = useRef<ViewInstance>(null);
  const listId = useId();
  const hint = useTranslation()(placeholder);
  const chosen = items.find((item) => item.value === (value ?? defaultValue));
  const close = () => {
    setOpen(false);
    onClose?.();
  };
  const choose = (choice: Value) => {
    setValue?.(choice);
    close();
    onChangeValue?.(choice);
  };
  return (
    <View style={[styles.container, containerStyle]}>
      <Pressable
        ref={field}
        role="combobox"
        aria-label={chosen ? `${hint}, ${chosen.label}` : hint}
        aria-expanded={open}
        {...(open && { 'aria-controls': listId })}
        disabled={disabled}
        style={[styles.field, customStyle]}
        onPress={() => (open ? close() : setOpen(true))}
      >
        <T
          title={chosen?.label ?? hint}
          isPlain
          numberOfLines={1}
          textStyle={[Typography.style.standardU(), styles.text, !chosen && placeholderStyle]}
        />
        <Ionicons name={open ? 'chevron-up' : 'chevron-down'} size={20} color={Colors.textColor} />
      </Pressable>
      <AnchoredLayer
        anchor={field}
        visible={open}
        onClose={close}
        align="stretch"
        id={listId}
        role="radiogroup"
        aria-label={hint}
      >
        {items.map((item, index) => (
          <Pressable
            key={index}
            role="radio"
            aria-checked={item === chosen}
            style={({ pressed }) => [styles.item, pressed && styles.pressed, itemStyle]}
            onPress={() => choose(item.value)}
          >
            <T title={item.label} isPlain textStyle={[Typography.style.standardU(), styles.text]} />
            {item === chosen && (
              <Ionicons aria-hidden name="checkmark" size={20} color={Colors.primaryColor} />
            )}
          </Pressable>
        ))}
      </AnchoredLayer>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { height: 65, marginBottom: 20 },
  field: { ...Mixins.rowBetween, minHeight: 50, borderBottomWidth: 1, borderColor: Colors.darkBlue },
  text: { flex: 1, textTransform: 'capitalize' },
  item: { ...Mixins.rowStart, minHeight: 44, paddingHorizontal: 10, paddingVertical: 8 },
  pressed: { backgroundColor: Colors.lightGrey },
});
