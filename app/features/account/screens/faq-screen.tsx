import { ScrollView } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { ContentPage } from '#/features/account/components/content-page';

export default function FAQScreen() {
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={{ paddingTop: 20 }}>
        <ContentPage name="faq" />
      </ScrollView>
    </ScrolledContainer>
  );
}
