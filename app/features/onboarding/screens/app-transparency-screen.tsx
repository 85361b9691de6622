import { StyleSheet, View } from 'react-native';
import { Button, Image, T } from '#/components/basic';
import { LightStatusBar } from '#/components/status-bar';
import { navigate } from '#/core/navigation/navigation-service';
import { useAdjust, usePermissions } from '#/device/hooks';
import { adNetwork } from '#/platform/ad-network';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

/** Tells why the app would like to track, before the system asks. */
export default function AppTransparencyScreen() {
  const { trackingPermissionCheck } = usePermissions();
  const ask = async () => {
    if ((await trackingPermissionCheck()) === 'granted') {
      void adNetwork.allowTracking();
      useAdjust.adjustInit();
      adNetwork.start();
    }
    navigate('Setup');
  };
  return (
    <View style={styles.page}>
      <LightStatusBar />
      <Image source={Images.AppTransparencyPNG} style={styles.picture} resizeMode="contain" />
      <View style={styles.texts}>
        <T
          role="heading"
          title="improve_your"
          textStyle={[Typography.style.header1(), styles.text, styles.heading]}
        />
        <T title="help_us_to_enhance_your" size={16} textStyle={styles.text} />
        <Button
          title="allow"
          buttonStyle={styles.button}
          titleStyle={{ color: Colors.primaryColor }}
          onPress={() => void ask()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.primaryColor },
  picture: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 },
  texts: { flex: 1, justifyContent: 'flex-end', gap: 16, padding: 24, paddingBottom: 48 },
  text: { color: Colors.white, textAlign: 'center' },
  heading: { fontSize: moderateScale(28) },
  button: { marginTop: 16, backgroundColor: Colors.white },
});
