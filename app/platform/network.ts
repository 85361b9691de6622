import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';

// Otherwise the package also asks a server of Google's each minute whether the internet is there. When that changes, it
// repeats its old state first: "not connected", at the very moment when the connection is back.
NetInfo.configure({ useNativeReachability: false, reachabilityShouldRun: () => false });

/**
 * Reports whether the device is connected, at once and at each change; returns the way to stop it. Until Android has
 * looked, it calls the connection unknown and the device not connected.
 */
export const onConnection = (listener: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ type, isConnected }) => {
    if (type !== NetInfoStateType.unknown && isConnected !== null) listener(isConnected);
  });
