import { ScrollView } from 'react-native';
import { ContentPage } from '#/features/account/components/content-page';
import { Colors } from '#/theme/colors';

export default function TermsAndConditionScreen() {
  return (
    <ScrollView
      style={{ backgroundColor: Colors.background }}
      contentContainerStyle={{ paddingVertical: 20 }}
    >
      <ContentPage name="termsAndCondition" />
    </ScrollView>
  );
}
