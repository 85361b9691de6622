import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

setOptions({ fade: true });
void preventAutoHideAsync().catch(() => undefined);

/** Fades the picture out that the system shows while the app loads. */
export const hideBootSplash = () => void hideAsync().catch(() => undefined);
