const key = 'push-token';

/** A browser gets no pushes through Firebase here; a lasting random name registers it like any other device. */
export async function readPushToken(): Promise<string | null> {
  const token = localStorage.getItem(key) ?? `browser-${crypto.randomUUID()}`;
  localStorage.setItem(key, token);
  return token;
}

export const deletePushToken = async (): Promise<void> => localStorage.removeItem(key);
