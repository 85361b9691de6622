import { ScrollView } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { PushNotificationList } from '#/components/feature';

export default function PushNotifications() {
  return (
    <ScrolledContainer safeEdgesBottom>
      <ScrollView>
        <PushNotificationList />
      </ScrollView>
    </ScrolledContainer>
  );
}
