import { lazy, Suspense, useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { encryptedBiometricType, encryptedRead } from '#/features/auth/state/credential-store';
import { LoginActions } from '#/features/auth/state/login-slice';
import { Colors } from '#/theme/colors';

/** A large icon set, which only devices with biometry need. */
const MaterialCommunityIcons = lazy(() => import('@expo/vector-icons/MaterialCommunityIcons'));

interface BiometricButtonProps {
  disabled?: boolean;
  /** My Account opened the login. */
  param?: boolean;
}

/** Logs in again as the last user who logged in with a password here. */
export function BiometricButton({ disabled, param }: BiometricButtonProps) {
  const dispatch = useDispatch();
  const [kind, setKind] = useState<string | null>(null);
  useEffect(() => void encryptedBiometricType().then(setKind), []);
  if (!kind) return null;

  const replayLogin = async () => {
    // The user has declined, or has never logged in here with a password: the form above is still there.
    const pair = await encryptedRead().catch(() => null);
    if (pair) dispatch(LoginActions.requestBioLogin(pair.username, pair.password, param));
  };
  return (
    <Pressable
      role="button"
      disabled={disabled}
      hitSlop={25}
      style={styles.row}
      onPress={() => void replayLogin()}
    >
      <Suspense>
        <MaterialCommunityIcons
          aria-hidden
          name={kind === 'Fingerprint' ? 'fingerprint' : 'face-recognition'}
          size={26}
          color={Colors.primaryColor}
        />
      </Suspense>
      <T title={`bio_${kind}`} color={Colors.primaryColor} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
