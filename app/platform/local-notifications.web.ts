import { createListeners } from './listeners';
import type { LocalNotification } from './types';

const pressed = createListeners<Record<string, unknown>>();

export const localNotifications = {
  /** Browsers have no channels. */
  makeChannel: async (_id: string) => undefined,
  /** Browsers ask the user once, and then keep to the answer. */
  async display(_channelId: string, { title = '', body, data }: LocalNotification) {
    if (typeof Notification === 'undefined') return;
    if ((await Notification.requestPermission()) !== 'granted') return;
    const notification = new Notification(title, { body });
    notification.onclick = () => {
      const wasInFront = !document.hidden;
      window.focus();
      notification.close();
      if (wasInFront) pressed.tell(data);
    };
  },
  onPress: pressed.add,
};
