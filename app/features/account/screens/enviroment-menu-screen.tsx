import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { Container, T } from '#/components/basic';
import { FooterButton } from '#/components/composite';
import { storageWrite } from '#/core/base/storage';
import { Mixins } from '#/theme/mixins';

/** Notes which servers a tester would like. Nothing leads here yet, and nothing reads the note. */
export default function EnviromentMenuScreen() {
  const [isLive, setIsLive] = useState(false);
  return (
    <Container safeEdgesBottom>
      <View style={styles.page}>
        <T title="API_URL" />
        <View style={styles.choice}>
          <T title="Staging" isPlain />
          <Switch accessibilityLabel="Live" value={isLive} onValueChange={setIsLive} />
          <T title="Live" isPlain />
        </View>
        <FooterButton
          title="change"
          onPress={() => void storageWrite('enviroment', isLive ? 'live' : 'staging')}
        />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 24, padding: 20 },
  choice: { ...Mixins.rowStart, gap: 12 },
});
