import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { RESEND_OTP_TIME_DURATION } from '#/core/base/constants';
import { convertSectoTime } from '#/core/base/converters';
import { useCountdownTimer } from '#/device/hooks';
import { Colors } from '#/theme/colors';
import { CaptchaSheet } from './captcha-sheet';
import { TextLink } from './text-link';

interface ResendCodeProps {
  /** A key of the dictionary. */
  question: string;
  /** Gets the captcha's token, with which another code can be asked for. */
  onToken: (token: string) => void;
}

/** Offers another code once the last one has had time to arrive. */
export function ResendCode({ question, onToken }: ResendCodeProps) {
  const [isCaptchaOpen, setIsCaptchaOpen] = useState(false);
  const { time, restartTimer } = useCountdownTimer(RESEND_OTP_TIME_DURATION);
  return (
    <View style={styles.line}>
      <T title={question} />
      {time > 0 ? (
        <T title="resend_sms" value={convertSectoTime(time)} color={Colors.iconGrey} />
      ) : (
        <TextLink title="send_again" onPress={() => setIsCaptchaOpen(true)} />
      )}
      <CaptchaSheet
        visible={isCaptchaOpen}
        visibleFun={() => setIsCaptchaOpen(false)}
        onToken={(token) => {
          restartTimer();
          onToken(token);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
});
