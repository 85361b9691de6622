import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { ListeningAnimation } from './listening-animation';

interface VoiceSearchModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Shows while the app listens. */
export function VoiceSearchModal({ visible, visibleFun }: VoiceSearchModalProps) {
  const t = useTranslation('product');
  return (
    <BottomSheet
      propagateSwipe
      visible={visible}
      visibleFun={visibleFun}
      aria-label={t('what_are_you_looking_for')}
    >
      <View style={styles.box}>
        <T
          title="what_are_you_looking_for"
          intlType="product"
          textStyle={[Typography.style.header1(), styles.question]}
        />
        <ListeningAnimation />
        <T title="listening" intlType="product" color={Colors.iconGrey} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  box: {
    ...Mixins.columnCenter,
    gap: 24,
    paddingVertical: 32,
    paddingHorizontal: 20,
    borderRadius: 15,
    backgroundColor: Colors.dropOptionGrey,
  },
  question: { fontSize: moderateScale(30), textAlign: 'center' },
});
