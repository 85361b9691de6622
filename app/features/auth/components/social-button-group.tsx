import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Button } from '#/components/basic';
import { useAppleLogin } from '#/device/use-apple-login';
import { useFacebookLogin } from '#/device/use-facebook-login';
import { useGoogleLogin } from '#/device/use-google-login';
import type { LoginOrigin } from '#/features/auth/state/login-slice';
import { appleSignIn } from '#/platform/apple-sign-in';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Typography } from '#/theme/typography';
import { CaptionedLine } from './captioned-line';

interface SocialButtonGroupProps {
  /** The parameters of the screen, which decide where a login leads back to. */
  myAccountParam?: LoginOrigin;
  /** Sets the buttons off from the form above them. */
  signup?: boolean;
}

/** Facebook asks for its own blue. */
const facebookBlue = '#1877F2';

/** A provider may never answer, as when its page can't open. After this time, the buttons react again. */
const longestOpening = 5000;

/**
 * Starts one sign-in at a time. On a slow phone there is time to press again before the provider's page covers the buttons.
 * The second sign-in would end the first, and the login that the user then completes would reach nobody.
 */
function useOneSignIn() {
  const begun = useRef(-Infinity);
  return (signIn: () => Promise<void>) => {
    if (Date.now() - begun.current < longestOpening) return;
    begun.current = Date.now();
    void signIn().finally(() => {
      begun.current = -Infinity;
    });
  };
}

/** The ways in that need no password. */
export function SocialButtonGroup({ myAccountParam, signup = false }: SocialButtonGroupProps) {
  const { onGoogleSignIn } = useGoogleLogin();
  const { onFacebookLogin } = useFacebookLogin();
  const { onAppleButtonPress } = useAppleLogin();
  const startOne = useOneSignIn();
  return (
    <View style={styles.group}>
      {signup && <CaptionedLine title="continue_with" />}
      <Button
        outline
        title="continue_google"
        icon={<Image source={Images.GoogleIcon} style={styles.google} />}
        buttonStyle={styles.outline}
        titleStyle={[styles.title, Typography.weights.boldU(), { color: Colors.textColor }]}
        onPress={() => startOne(() => onGoogleSignIn(myAccountParam))}
      />
      <Button
        title="continue_facebook"
        icon={<Ionicons aria-hidden name="logo-facebook" size={22} color={Colors.white} />}
        buttonStyle={{ backgroundColor: facebookBlue }}
        titleStyle={styles.title}
        onPress={() => startOne(() => onFacebookLogin(myAccountParam))}
      />
      {appleSignIn.isOffered && (
        <Button
          title="continue_apple"
          icon={<Ionicons aria-hidden name="logo-apple" size={22} color={Colors.white} />}
          buttonStyle={{ backgroundColor: Colors.black }}
          titleStyle={styles.title}
          onPress={() => startOne(() => onAppleButtonPress(myAccountParam))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  outline: { borderColor: Colors.mediumGrey },
  google: { width: 22, height: 22 },
  title: { textTransform: 'none' },
});
