import type { Store } from 'redux';
import type { Socket } from 'socket.io-client';
import { SOCKET_URL } from '#/core/base/settings';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { storageRead } from '#/core/base/storage';
import { fetchScript } from '#/core/fetch-script';
import type { Id } from '#/core/records';
import { selectAccessToken } from '#/core/session/root-selectors';
import { reportError } from '#/platform/crash-reports';
import { SocketActions } from './socket-slice';

type AppStore = Pick<Store<StoreState, AnyAction>, 'getState' | 'dispatch'>;

const accessTokenOf = selectAccessToken();

/**
 * Opens a realtime connection to the chat service, which stays for the rest of the run. The first time it shows the
 * token that it was opened with, and later on that of whoever is signed in by then.
 */
export async function openConnection({ getState, dispatch }: AppStore, firstToken: string | null) {
  const { openSocket } = await fetchScript(() => import('#/platform/realtime'));
  let isFirst = true;
  const socket = openSocket(SOCKET_URL, () => {
    const token = isFirst ? firstToken : accessTokenOf(getState());
    isFirst = false;
    return { token };
  });
  socket.on('connect', async () => {
    dispatch(SocketActions.setSocket(socket));
    const userId = await storageRead<Id>('userId');
    socket.emit('acknowledge_socket', { socketId: socket.id, userId, isOnline: true });
    dispatch(SocketActions.connectionAnnounced(socket.id));
  });
  return socket;
}

let connection: Promise<Socket | undefined> | undefined;

/**
 * Connects the app to the chat service, once. A conversation that a link opens can ask for it before the app does; two
 * connections would each send what waits. Where the service has refused the phone, whoever opens a conversation doesn't
 * wait until the phone asks again by itself: they may have signed in since.
 */
export function connect(store: AppStore, token: string | null) {
  void connection?.then((socket) => socket?.active === false && socket.connect());
  connection ??= openConnection(store, token).catch((error: unknown) => {
    connection = undefined;
    reportError(error, 'Chat connection');
    return undefined;
  });
}
