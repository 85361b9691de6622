import { ScrollView } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { ContentPage } from '#/features/account/components/content-page';

export default function PrivacyPolicyScreen() {
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={{ paddingTop: 20 }}>
        <ContentPage name="privacyPolicy" />
      </ScrollView>
    </ScrolledContainer>
  );
}
