import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch } from 'react-redux';
import { Button, T } from '#/components/basic';
import { AttachedPhotos } from '#/components/composite';
import { SellImagePickerModal } from '#/components/feature';
import { RootScreenActions } from '#/core/session/root-slice';
import { TextLink } from '#/features/auth/components/text-link';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { RoundCheckBox } from './round-check-box';
import type { useMediaSheet } from './use-media-sheet';

interface AuthenticitySectionProps {
  /** The photos that prove the item authentic. They stay when the section closes. */
  proofs: ReturnType<typeof useMediaSheet>;
}

const mostProofs = 5;

/** Lets the seller of an original ask for the badge that says so. */
export function AuthenticitySection({ proofs }: AuthenticitySectionProps) {
  const { picker } = proofs;
  const dispatch = useDispatch();
  const t = useTranslation('sell');
  const [isOpen, setIsOpen] = useState(picker.imageSource.length > 0);
  const toggle = () => setIsOpen(!isOpen);
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Pressable accessible={false} tabIndex={-1} style={styles.heading} onPress={toggle}>
          <Ionicons aria-hidden name="diamond-outline" size={20} color={Colors.primaryColor} />
          <T title="luxury" intlType="sell" textStyle={[Typography.style.standardU(), styles.title]} />
        </Pressable>
        <RoundCheckBox label={t('luxury')} checked={isOpen} onPress={toggle} />
      </View>
      {isOpen ? (
        <View style={styles.body}>
          <T title="original_brands" intlType="sell" color={quietTextColor} />
          {['receipt_purchase', 'image_serial_original'].map((hint) => (
            <View key={hint} style={styles.hint}>
              <T title="•" isPlain />
              <T title={hint} intlType="sell" textStyle={styles.title} />
            </View>
          ))}
          <Button
            outline
            title="attach_file"
            intlType="sell"
            disabled={picker.imageSource.length >= mostProofs}
            onPress={proofs.open}
          />
          <AttachedPhotos photos={picker.imageSource} onRemove={picker.removeOnePhoto} />
        </View>
      ) : (
        <View style={styles.question}>
          <T title="luxury_question" intlType="sell" color={quietTextColor} />
          <TextLink
            title="learn_more"
            onPress={() => dispatch(RootScreenActions.infoModalOpen('original'))}
          />
        </View>
      )}
      <SellImagePickerModal
        visible={proofs.isOpen}
        visibleFun={proofs.close}
        openCamera={() => void picker.openCamera()}
        openGallery={() => void picker.pickPhotos(mostProofs)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 4 },
  row: { ...Mixins.rowBetween, gap: 12, minHeight: 52 },
  heading: { ...Mixins.rowStart, flexShrink: 1, gap: 8, minHeight: 44 },
  title: { flexShrink: 1 },
  body: { gap: 10 },
  hint: { flexDirection: 'row', gap: 8 },
  question: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
