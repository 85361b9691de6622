import { ScrollView } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { PushNotificationList } from '#/components/feature';

export default function PushNotifications() {
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={{ paddingTop: 20 }}>
        <PushNotificationList />
      </ScrollView>
    </ScrolledContainer>
  );
}
