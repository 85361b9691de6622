import { StyleSheet, View } from 'react-native';
import { Modal, T } from '#/components/basic';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { SellArrow } from './sell-drawings';

interface SellStartupTutorialProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Tells a newcomer that selling starts at the button below. */
export function SellStartupTutorial({ visible, visibleFun }: SellStartupTutorialProps) {
  const isArabic = useLanguage() === 'ar';
  return (
    <Modal isVisible={visible} closing={visibleFun} style={styles.place}>
      <View style={styles.bubble}>
        <T title="sell_it" intlType="sell" color={Colors.white} textStyle={Typography.style.header1()} />
        <T title="list_sell_items" intlType="sell" color={Colors.white} textStyle={styles.text} />
      </View>
      <View style={[styles.arrow, isArabic && styles.mirrored]}>
        <SellArrow width={40} height={30} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', paddingBottom: moderateScale(90) },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: moderateScale(100),
    padding: 16,
    borderRadius: 12,
    backgroundColor: Colors.primaryColor,
  },
  text: { textAlign: 'center' },
  arrow: { alignSelf: 'center', marginTop: -4 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
