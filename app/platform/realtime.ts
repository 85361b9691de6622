import { io } from 'socket.io-client';
import { onConnection } from './network';

const shortestPause = 500;
const longestPause = 5500;
/** How often the pause doubles while the service goes on refusing. */
const mostDoublings = 4;
/** A connection that has stood this long was no refusal. */
const lastingTime = 60_000;

/** Opens a realtime connection, which connects again by itself. `auth` is asked each time that it connects. */
export function openSocket(address: string, auth: () => object) {
  const socket = io(address, { transports: ['websocket'], auth: (answer) => answer(auth()) });
  let wasOffline = false;
  // The client pauses for seconds between its tries. The device knows at once when it is back online.
  onConnection((isOnline) => {
    if (isOnline && wasOffline && !socket.connected) socket.disconnect().connect();
    wasOffline = !isOnline;
  });
  // Where the service itself ends or refuses a connection, as before an update, the client gives up. All phones lose
  // theirs at the same moment then, and must not all come back at the same moment.
  let refusals = 0;
  let connectedAt = Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const comeBack = () => {
    // After a long sleep, the client keeps what is sent for its next connection. The app sends it again by itself.
    socket.sendBuffer = [];
    if (Date.now() - connectedAt > lastingTime) refusals = 0;
    connectedAt = Infinity;
    if (socket.active) return;
    const pause = shortestPause + Math.random() * (longestPause - shortestPause);
    clearTimeout(timer);
    timer = setTimeout(
      () => !socket.active && socket.connect(),
      pause * 2 ** Math.min(refusals, mostDoublings),
    );
    refusals += 1;
  };
  socket.on('connect', () => {
    connectedAt = Date.now();
  });
  socket.on('disconnect', comeBack);
  socket.on('connect_error', comeBack);
  return socket;
}
