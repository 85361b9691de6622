import { ScrollView } from 'react-native';
import { SafePage } from '#/components/safe-page';
import { ContentPage } from '#/features/account/components/content-page';

export default function TermsAndConditionScreen() {
  return (
    <SafePage>
      <ScrollView contentContainerStyle={{ paddingVertical: 20 }}>
        <ContentPage name="termsAndCondition" />
      </ScrollView>
    </SafePage>
  );
}
