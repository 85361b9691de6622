import { io } from 'socket.io-client';
import { onConnection } from './network';

/** Opens a realtime connection, which connects again by itself. `auth` is asked each time that it connects. */
export function openSocket(address: string, auth: () => object) {
  const socket = io(address, { transports: ['websocket'], auth: (answer) => answer(auth()) });
  let wasOffline = false;
  // The client pauses for seconds between its tries. The device knows at once when it is back online.
  onConnection((isOnline) => {
    if (isOnline && wasOffline && !socket.connected) socket.disconnect().connect();
    wasOffline = !isOnline;
  });
  return socket;
}
