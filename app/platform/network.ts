import NetInfo from '@react-native-community/netinfo';

/** Reports whether the device is connected, at once and at each change; returns the way to stop it. */
export const onConnection = (listener: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });
