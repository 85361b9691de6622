import { StyleSheet } from 'react-native';
import { Container, Spinner } from '#/components/basic';
import { Logo } from '#/features/onboarding/components/logo';
import { Mixins } from '#/theme/mixins';

/** Stands between two steps of the first run. */
export default function IntermSetupScreen() {
  return (
    <Container safeEdgesTop safeEdgesBottom containerStyle={styles.page}>
      <Logo />
      <Spinner size="large" />
    </Container>
  );
}

const styles = StyleSheet.create({ page: { ...Mixins.columnCenter, gap: 32 } });
