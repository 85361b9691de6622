import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { persistor } from '#/core/store/store';
import { directionProps } from '#/platform/direction';
import { restartApp } from '#/platform/restart';
import { Typography } from '#/theme/typography';
import { UButton } from './button';
import { Container } from './container';
import { ToldText } from './told-text';

const restartAfter = 800;

/**
 * Stands in place of the whole app after a crash, so it can rely on neither the store's state nor the navigator. What
 * the app had restored when it broke during its start would break the next start as well.
 */
export function CustomErrorMessage() {
  const [brokeAtStart] = useState(persistor.isStarting);
  const [restarting, setRestarting] = useState(false);
  const restart = () => {
    setRestarting(true);
    if (brokeAtStart) void persistor.drop();
    setTimeout(restartApp, restartAfter);
  };
  return (
    <SafeAreaProvider>
      <View role="alert" style={styles.page} {...directionProps}>
        <Container safeEdgesTop safeEdgesBottom containerStyle={styles.content}>
          <ToldText
            title="header1"
            intlType="crashErrors"
            textStyle={[Typography.style.header1(), styles.exclamation]}
          />
          <ToldText
            title="header2"
            intlType="crashErrors"
            textStyle={[Typography.style.header1(), styles.explanation]}
          />
          <UButton title="action_button" intlType="crashErrors" loading={restarting} onPress={restart} />
        </Container>
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 480 },
  // The container sets this padding on its page and on the body in it: 24 in all.
  content: { justifyContent: 'center', paddingHorizontal: 12 },
  exclamation: { fontSize: 45 },
  explanation: { fontSize: 25, marginBottom: 32 },
});
