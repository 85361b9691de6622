import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Image, Modal, T, VarkooDivider } from '#/components/basic';
import { StarRating } from '#/components/star-rating';
import { openStoreRating } from '#/core/open-store';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Typography } from '#/theme/typography';

interface AppRatingModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Asks for a rating in the store. Any star opens the store, where the user gives the real ones. */
export function AppRatingModal({ visible, visibleFun }: AppRatingModalProps) {
  const t = useTranslation('infoModal');
  const [stars, setStars] = useState(0);
  const rate = (chosen: number) => {
    setStars(chosen);
    void openStoreRating();
    visibleFun();
  };
  return (
    <Modal isVisible={visible} closing={visibleFun} aria-label={t('enjoying_varko')}>
      {/* Takes the focus, which browsers would otherwise show around the first button. */}
      <View tabIndex={-1} style={styles.box}>
        <Image source={Images.SplashLogoN} style={styles.logo} />
        <T
          title="enjoying_varko"
          intlType="infoModal"
          size={18}
          textStyle={[Typography.weights.boldU(), styles.text]}
        />
        <T title="tap_a_star" intlType="infoModal" textStyle={styles.text} />
        <VarkooDivider small noMargin marginStyle={styles.rule} />
        <StarRating rating={stars} size={24} onChange={rate} />
        <VarkooDivider small noMargin marginStyle={styles.rule} />
        <Pressable role="button" style={styles.later} onPress={visibleFun}>
          <T title="not_now" intlType="infoModal" size={16} color={Colors.linkColor} />
        </Pressable>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    width: 280,
    paddingTop: 24,
    outlineWidth: 0,
    outlineStyle: 'solid',
    borderRadius: 15,
    backgroundColor: Colors.background,
  },
  logo: { width: 50, height: 50, marginBottom: 12, borderRadius: 8 },
  text: { marginBottom: 6, paddingHorizontal: 20, textAlign: 'center' },
  rule: { alignSelf: 'stretch', marginVertical: 6 },
  later: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginBottom: 6,
  },
});
