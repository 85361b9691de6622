import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';

/**
 * Reports whether the device is connected, at once and at each change; returns the way to stop it. Until Android has
 * looked, it calls the connection unknown and the device not connected.
 */
export const onConnection = (listener: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ type, isConnected }) => {
    if (type !== NetInfoStateType.unknown && isConnected !== null) listener(isConnected);
  });
