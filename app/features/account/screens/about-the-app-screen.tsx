import { ScrollView, StyleSheet } from 'react-native';
import { ScrolledContainer, T } from '#/components/basic';
import { getAppVersion } from '#/device/device-info';
import { ContentPage } from '#/features/account/components/content-page';
import { Colors } from '#/theme/colors';

export default function AboutTheAppScreen() {
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={{ paddingTop: 20 }}>
        <ContentPage name="aboutApp">
          <T
            title="varko_version"
            value={getAppVersion()}
            color={Colors.iconGrey}
            textStyle={styles.version}
          />
        </ContentPage>
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ version: { margin: 24, textAlign: 'center' } });
