import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Calendar, hasOwnWindow } from '#/platform/calendar';

interface DatePickerModalProps {
  visible: boolean;
  visibleFun: () => void;
  /** A key of the dictionary. */
  title: string;
  /** The chosen day, as "1994-05-17". */
  day: string;
  lastDay: string;
  onDay: (day: string) => void;
}

/** Asks for a day. It counts once the user confirms it. */
export function DatePickerModal({ visible, visibleFun, title, day, lastDay, onDay }: DatePickerModalProps) {
  const t = useTranslation();
  const language = useLanguage();
  const [turnedTo, setTurnedTo] = useState<string>();
  const close = () => {
    setTurnedTo(undefined);
    visibleFun();
  };
  const confirm = (chosen: string) => {
    // Browsers let a later day be typed.
    if (chosen > lastDay) return;
    onDay(chosen);
    close();
  };
  const shown = turnedTo ?? day;
  const calendar = { label: t(title), language, lastDay, onDismiss: close };
  if (hasOwnWindow) return visible && <Calendar {...calendar} day={day} onDay={confirm} />;
  return (
    <BottomSheet visible={visible} visibleFun={close} title={title} containerStyle={styles.sheet}>
      <Calendar {...calendar} day={shown} onDay={setTurnedTo} />
      <View style={styles.buttons}>
        <Button outline title="cancel" buttonStyle={styles.button} onPress={close} />
        <Button
          title="select"
          disabled={shown > lastDay}
          buttonStyle={styles.button}
          onPress={() => confirm(shown)}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 20 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
