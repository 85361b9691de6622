const isSecret = (key: string) => key.startsWith('keychain:');

const write = async (key: string, text: string) => localStorage.setItem(key, text);

export const keyValueStorage = {
  read: async (key: string) => localStorage.getItem(key),
  write,
  keep: write,
  remove: async (key: string) => localStorage.removeItem(key),
  // The keychain's stand-in shares localStorage, and wiping the plain keys leaves secrets alone.
  clear: async () =>
    Object.keys(localStorage)
      .filter((key) => !isSecret(key))
      .forEach((key) => localStorage.removeItem(key)),
};

// Somebody has signed in or out in another tab. This one would go on showing, and storing, the user who has left.
window.addEventListener('storage', ({ key }) => {
  if (key === 'userId') location.reload();
});
