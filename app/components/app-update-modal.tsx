import { Pressable, StyleSheet, View } from 'react-native';
import { openStore } from '#/core/open-store';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { CustomModal } from './modal';
import { T } from './text';

export interface UpdatePromptProps {
  visible: boolean;
  /** Hides the prompt. */
  visibleFun: () => void;
}

/** Offers the newer version. Only its two buttons close it, no gesture does. */
export function AppUpdateModal({ visible, visibleFun }: UpdatePromptProps) {
  const t = useTranslation();
  const choice = (title: string, onPress: () => void, isMain = false) => (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      onPress={onPress}
    >
      <T
        title={title}
        size={16}
        color={isMain ? Colors.primaryColor : quietTextColor}
        textStyle={[styles.choiceText, isMain && Typography.weights.boldU()]}
      />
    </Pressable>
  );
  return (
    <CustomModal
      isVisible={visible}
      swipeDirection={null}
      onBackdropPress={null}
      onBackButtonPress={null}
      aria-label={t('update_varko')}
    >
      <View style={styles.box}>
        <T title="latest_version_varko" size={16} textStyle={styles.message} />
        <View style={styles.choices}>
          {choice('later', visibleFun)}
          <View style={styles.rule} />
          {choice('update', () => void openStore(visibleFun), true)}
        </View>
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderRadius: 15, backgroundColor: Colors.background },
  message: { paddingHorizontal: 24, paddingVertical: 32, textAlign: 'center' },
  choices: { flexDirection: 'row', borderTopWidth: 1, borderColor: Colors.borderGrey },
  choice: { flex: 1, justifyContent: 'center', minHeight: 52 },
  pressed: { backgroundColor: Colors.lightGrey },
  choiceText: { textAlign: 'center', textTransform: 'capitalize' },
  rule: { width: 1, backgroundColor: Colors.borderGrey },
});
