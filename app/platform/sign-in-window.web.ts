import { buildSettings } from './build-settings';
import { localMarketplace } from './local-marketplace.web';

export interface ProviderAnswer {
  token: string;
  user?: Record<string, unknown>;
}

/** Where the providers' sign-in pages lie, one by the name of each. The local marketplace has stand-ins. */
const pages = buildSettings.SIGN_IN_PAGES || `${localMarketplace}signin/`;
const lookEvery = 300;
let opened: Window | null = null;

const isAnswer = (data: unknown): data is ProviderAnswer =>
  typeof data === 'object' &&
  data !== null &&
  'token' in data &&
  typeof data.token === 'string' &&
  data.token !== '';

/**
 * Opens a provider's sign-in page in a window of its own, and completes with the token and the user that this page
 * posts. Completes with null when the user gives up or closes the window.
 */
export function askProvider(provider: string): Promise<ProviderAnswer | null> {
  const page = new URL(provider, pages);
  page.searchParams.set('origin', location.origin);
  // Only one window stays open: a second sign-in closes the first.
  opened?.close();
  const popup = window.open(page, '_blank', 'popup,width=440,height=640');
  opened = popup;
  if (!popup) return Promise.resolve(null);

  return new Promise((resolve) => {
    const end = (answer: ProviderAnswer | null) => {
      clearInterval(watch);
      removeEventListener('message', listen);
      resolve(answer);
    };
    const listen = ({ source, origin, data }: MessageEvent) => {
      if (source === popup && origin === page.origin) end(isAnswer(data) ? data : null);
    };
    let wasClosed = false;
    const watch = setInterval(() => {
      // The page's last message can arrive just after its window has gone.
      if (wasClosed) end(null);
      wasClosed = popup.closed;
    }, lookEvery);
    addEventListener('message', listen);
  });
}
