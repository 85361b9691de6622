import { ActivityIndicator, StyleSheet } from 'react-native';
import { Container } from '#/components/basic';
import { Logo } from '#/features/onboarding/components/logo';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** Stands between two steps of the first run. */
export default function IntermSetupScreen() {
  return (
    <Container safeEdgesBottom containerStyle={styles.page}>
      <Logo />
      <ActivityIndicator size="large" color={Colors.primaryColor} />
    </Container>
  );
}

const styles = StyleSheet.create({ page: { ...Mixins.columnCenter, gap: 32 } });
