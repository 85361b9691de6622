import { ScrollView } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { EmailNotificationList } from '#/components/feature';

export default function EmailNotifications() {
  return (
    <ScrolledContainer safeEdgesBottom>
      <ScrollView>
        <EmailNotificationList />
      </ScrollView>
    </ScrolledContainer>
  );
}
