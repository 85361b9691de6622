import { createListeners } from './listeners';

const opened = createListeners<string>();
const ownScheme = /^varko:\/\//;

export const addresses = {
  /** The page's own address: the app lies at the root of its site. */
  initial: async (): Promise<string | null> => location.href,
  onOpened: opened.add,
  canOpen: async (_address: string) => true,
  /** The app's own links open right here: a browser knows no app for them. */
  async open(address: string) {
    if (ownScheme.test(address)) opened.tell(address);
    else window.open(address, '_blank', 'noopener');
  },
};
