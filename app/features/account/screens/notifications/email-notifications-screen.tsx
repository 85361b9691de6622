import { ScrollView } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { EmailNotificationList } from '#/components/feature';

export default function EmailNotifications() {
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={{ paddingTop: 20 }}>
        <EmailNotificationList />
      </ScrollView>
    </ScrolledContainer>
  );
}
