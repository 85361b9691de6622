import { Modal, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { openStore } from '#/core/open-store';
import { useTranslation } from '#/i18n/use-translation';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Typography } from '#/theme/typography';
import type { UpdatePromptProps } from './app-update-modal';
import { UButton } from './button';
import { UImage } from './image';
import { LightStatusBar } from './status-bar';
import { T } from './text';
import { useWindowTurn } from './window-turn';

/** Covers the app until it is updated: this version no longer works with the marketplace. */
export function AppForceUpdateModal({ visible, visibleFun }: UpdatePromptProps) {
  const t = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowSize();
  const hasTurn = useWindowTurn(visible);
  return (
    <Modal
      // Above a transparent window, an iPhone's status bar follows the app. Above any other one it stays as it was.
      transparent
      visible={hasTurn}
      statusBarTranslucent
      navigationBarTranslucent
      // It disappears at once: while it faded out, no other window could open.
      animationType="none"
      aria-label={t('update_varko')}
      onRequestClose={visibleFun}
    >
      {/* Takes the focus, which browsers would otherwise show around the first button. */}
      <View tabIndex={-1} style={[styles.page, { maxWidth: width, paddingBottom: bottom + 48 }]}>
        <LightStatusBar />
        <UImage source={Images.forceUpdateBackground} resizeMode="contain" style={StyleSheet.absoluteFill} />
        <T
          size={20}
          color={Colors.white}
          textStyle={styles.message}
          reactComponent={
            <>
              {t('features_and_user_experience')}{' '}
              <T
                title="please_upgrade_app"
                size={20}
                color={Colors.white}
                textStyle={Typography.weights.boldU()}
              />
            </>
          }
        />
        <UButton
          title="upgrade"
          buttonStyle={styles.button}
          titleStyle={styles.buttonTitle}
          onPress={() => void openStore(visibleFun)}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    outlineWidth: 0,
    outlineStyle: 'solid',
    justifyContent: 'flex-end',
    alignSelf: 'center',
    width: '100%',
    paddingHorizontal: 32,
    backgroundColor: Colors.primaryColor,
  },
  message: { marginBottom: 32, textAlign: 'center' },
  button: { backgroundColor: Colors.white },
  buttonTitle: { color: Colors.primaryColor },
});
