import { address } from '#/core/base/settings';
import { addresses } from '#/platform/addresses';
import { reportError } from '#/platform/crash-reports';

export const webPrefix = `${address('VARKOO_BASE_URL').replace(/\/+$/, '')}/app/varko`;
export const schemePrefix = 'varko://';

/**
 * The kinds of addresses that a link may open outside the app. Links come from servers, and in a browser "javascript:"
 * would run as code.
 */
const outside = /^(https?|mailto|tel|whatsapp|market|itms-apps):/i;

/** The path behind one of the app's own links. Nothing for any other address. */
export function ownPath(link: string): string | undefined {
  const prefix = [webPrefix, schemePrefix].find(
    (one) => link.startsWith(one) && /^($|[/?#])/.test(one === schemePrefix ? '/' : link.slice(one.length)),
  );
  return prefix && link.slice(prefix.length).replace(/^\/+/, '');
}

/** Opens a link: the app's own on their screens, harmless others outside the app. Completes with whether it could. */
export async function openLink(link: string | null | undefined): Promise<boolean> {
  if (!link) return false;
  const path = ownPath(link);
  if (path === undefined && !outside.test(link)) return false;
  const target = path === undefined ? link : `${schemePrefix}${path}`;
  try {
    if (!(await addresses.canOpen(target))) return false;
    await addresses.open(target);
    return true;
  } catch (error) {
    // A malformed address, or one that no app takes after all.
    reportError(error, 'Opening an address');
    return false;
  }
}
