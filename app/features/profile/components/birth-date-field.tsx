import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { localDate } from '#/core/local-date';
import { useField } from '#/core/validation/use-form';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { DatePickerModal } from './date-picker-modal';
import { LabelledField } from './labelled-field';

/** Where the calendar opens while no date is known. */
const firstShown = '2000-01-01';

/** Birth dates are kept as moments, and read on the clocks of the marketplace. */
const inKuwait = (moment?: string) => localDate(moment).tz('Asia/Kuwait').format('numeric-uk');
const dayOf = (date: string) => date.split('/').reverse().join('-');

/** The birth date of the enclosing form. */
export function BirthDateField() {
  const t = useTranslation();
  const { value, onChange } = useField<string>('dob');
  const [isOpen, setIsOpen] = useState(false);
  const shown = value && inKuwait(value);
  const label = t('date_of_birth');
  return (
    <LabelledField label="date_of_birth">
      <Pressable
        role="button"
        aria-label={shown ? `${label}, ${shown}` : label}
        style={styles.field}
        onPress={() => setIsOpen(true)}
      >
        <T isPlain title={shown || label} size={16} color={shown ? Colors.textColor : quietTextColor} />
        <View aria-hidden>
          <Ionicons name="calendar-outline" size={20} color={Colors.textColor} />
        </View>
      </Pressable>
      <DatePickerModal
        visible={isOpen}
        visibleFun={() => setIsOpen(false)}
        title="date_of_birth"
        day={shown ? dayOf(shown) : firstShown}
        lastDay={dayOf(inKuwait())}
        // The day as it was picked, whatever the time zone of the device.
        onDay={(day) => onChange(`${day}T00:00:00.000Z`)}
      />
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  field: { ...Mixins.rowBetween, minHeight: 46, borderBottomWidth: 1, borderColor: Colors.darkBlue },
});
