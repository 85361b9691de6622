import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { LightStatusBar } from '#/components/status-bar';
import { SPLASH_TIME } from '#/core/base/constants';
import { navigateReplace } from '#/core/navigation/navigation-service';
import { useAdjust } from '#/device/attribution';
import { usePermissions } from '#/device/use-permissions';
import { adNetwork } from '#/platform/ad-network';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Mixins } from '#/theme/mixins';

/** The first picture of a first run. Behind it the phone asks what it must ask before anything else starts. */
export default function SplashScreen() {
  const { notificationPermission, trackingPermissionCheck } = usePermissions();
  useEffect(() => {
    void notificationPermission();
    const timer = setTimeout(async () => {
      const answer = await trackingPermissionCheck();
      if (answer === true || answer === 'granted') {
        useAdjust.adjustInit();
        adNetwork.start();
      }
      // A way back would end on a screen that waits for nothing.
      navigateReplace('Setup');
    }, SPLASH_TIME);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once, when the screen opens
  }, []);
  return (
    <View style={styles.page}>
      <LightStatusBar />
      <Image source={Images.SplashLogoN} style={styles.logo} alt="Varko" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...Mixins.columnCenter, flex: 1, backgroundColor: Colors.primaryColor },
  logo: { width: '75%', height: '75%', resizeMode: 'contain' },
});
