import { addresses } from './addresses';

/** What belongs to this phone, to its browser or to the page itself is no other app's business. */
const inner = /^(about|blob|content|data|file|filesystem|intent|javascript|view-source):/i;
const canLeave = (address: string) => /^[a-z][a-z\d+.-]*:/i.test(address) && !inner.test(address);

/** A value of an "intent:" link; nothing where it is missing or malformed. */
function valueOf(details: string, name: string) {
  try {
    return decodeURIComponent(details.split(`;${name}=`)[1]?.split(';')[0] ?? '');
  } catch {
    return '';
  }
}

/**
 * Where a link leads that no web page can show: into a bank's own app, say. Android's "intent:" links may name an app's
 * inner parts and hand data to them, this app's own too. Only their address is taken, to which the system finds the app,
 * and the web page for those who don't have it.
 */
export function outsideAddresses(link: string): string[] {
  const [, target, details] = /^intent:(.*?)#Intent(;.*)$/i.exec(link) ?? [];
  if (details === undefined) return [link].filter(canLeave);
  const page = valueOf(details, 'S.browser_fallback_url');
  const scheme = valueOf(details, 'scheme');
  return [`${scheme}:${target}`, ...(/^https:\/\//i.test(page) ? [page] : [])].filter(canLeave);
}

/** Lets the system open a link of a web page in another app. Where there is none for it, nothing happens. */
export async function openOutside(link: string) {
  for (const address of outsideAddresses(link)) {
    try {
      return await addresses.open(address);
    } catch {
      // No app on this phone takes it.
    }
  }
}
