import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Image, T } from '#/components/basic';
import { useImagePicker, usePermissions } from '#/device/hooks';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** The user's face, to compare with the document. */
export function KYCSelfieVerification() {
  const t = useTranslation('wallet');
  const { selfieImage } = useSelector(kycStateSelector);
  const { KYCSelfieCamera } = useImagePicker();
  const { checkForMediaPermission } = usePermissions();
  const capture = async () => {
    if (await checkForMediaPermission(true)) await KYCSelfieCamera();
  };
  return (
    <View style={styles.section}>
      <T title="upload_a_selfie" intlType="wallet" textStyle={Typography.style.standardBold()} />
      <Pressable
        role="button"
        aria-label={t('capture_selfie')}
        style={({ pressed }) => [styles.capture, pressed && styles.pressed]}
        onPress={() => void capture()}
      >
        {selfieImage ? (
          <Image source={selfieImage.uri} style={styles.selfie} />
        ) : (
          <>
            <View style={styles.circle}>
              <Ionicons name="camera-outline" size={44} color={Colors.primaryColor} />
            </View>
            <T title="capture_selfie" intlType="wallet" />
          </>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 24 },
  capture: { alignSelf: 'center', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.7 },
  circle: Mixins.circle(120, Colors.lightGrey),
  selfie: { width: 180, height: 180, borderRadius: 90 },
});
