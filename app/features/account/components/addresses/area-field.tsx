import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { T, ToldText } from '#/components/basic';
import type { Area } from '#/core/records';
import { useField } from '#/core/validation/use-form';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { addressLabel } from './address-input';
import { AddressMetaModal } from './address-meta-modal';

/** Nobody types an area: it is one of the country's list. So this is a button that looks like the fields around it. */
export function AreaField({ selectArea }: { selectArea: (area: Area) => void }) {
  const { value, onChange, onBlur, touched, error } = useField<string | undefined>('area');
  const { cities, sectionAreas } = useSelector(myAddressesStateSelector);
  const t = useTranslation('address');
  const [isOpen, setIsOpen] = useState(false);
  const label = t('area');
  const close = () => {
    setIsOpen(false);
    onBlur();
  };
  const handleAreaPick = (area: Area) => {
    onChange(area.name);
    selectArea(area);
    close();
  };
  return (
    <View>
      {value ? <T aria-hidden isPlain title={label} textStyle={addressLabel()} /> : null}
      <Pressable
        role="button"
        aria-label={value ? `${label}: ${value}` : label}
        aria-expanded={isOpen}
        style={[styles.field, touched && error && styles.wrong]}
        onPress={() => setIsOpen(true)}
      >
        <T
          isPlain
          title={value || label}
          size={16}
          color={value ? Colors.textColor : quietTextColor}
          textStyle={styles.text}
        />
        <Ionicons aria-hidden name="chevron-down" size={20} color={Colors.textColor} />
      </Pressable>
      <View role="alert" style={styles.below}>
        {touched && error && (
          <ToldText title={error.text} intlType="validation" color={Colors.dangerRed} size={12} />
        )}
      </View>
      <AddressMetaModal
        title="select_area"
        searchPlaceholder="search_area"
        metaData={cities}
        sectionMetaData={sectionAreas}
        visible={isOpen}
        visibleFun={close}
        selectFunc={handleAreaPick}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    ...Mixins.rowBetween,
    gap: 8,
    minHeight: 46,
    borderBottomWidth: 1,
    borderColor: Colors.darkBlue,
  },
  wrong: { borderColor: Colors.dangerRed },
  text: { flexShrink: 1 },
  below: { minHeight: moderateScale(20), marginTop: 4, marginBottom: 6 },
});
