import { address } from '#/core/base/settings';
import { addresses } from '#/platform/addresses';

export const webPrefix = `${address('VARKOO_BASE_URL').replace(/\/+$/, '')}/app/varko`;
export const schemePrefix = 'varko://';

/** What a link may open outside the app. Pushes and banners come from servers, and a browser runs "javascript:". */
const outside = /^(https?|mailto|tel|whatsapp|market|itms-apps):/i;

/** The path of one of the app's own links; nothing for any other address. */
export function ownPath(link: string): string | undefined {
  const prefix = [webPrefix, schemePrefix].find(
    (one) => link.startsWith(one) && /^($|[/?#])/.test(one === schemePrefix ? '/' : link.slice(one.length)),
  );
  return prefix && link.slice(prefix.length).replace(/^\/+/, '');
}

/** Opens a link: the app's own on their route, others in the system where they are harmless. */
export async function openLink(link: string | null | undefined): Promise<boolean> {
  if (!link) return false;
  const path = ownPath(link);
  if (path === undefined && !outside.test(link)) return false;
  const target = path === undefined ? link : `${schemePrefix}${path}`;
  try {
    if (!(await addresses.canOpen(target))) return false;
    await addresses.open(target);
    return true;
  } catch {
    // A malformed address, or one that no app takes after all.
    return false;
  }
}
