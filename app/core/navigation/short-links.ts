import { Config } from '#/core/base/config';
import { setting } from '#/core/base/settings';
import { createClient } from '#/core/http/client';
import { webPrefix } from './open-link';

const service = setting('SHORT_LINK_SERVICE');
const domain = setting('SHORT_LINK_DOMAIN');
const client = service ? createClient(service) : undefined;

/**
 * Makes the link with which others open a page of the app: `fireBuildLink('product', id)`. A service shortens it. Where
 * there is none, or it fails, the long link is shared.
 */
export async function fireBuildLink(type: string, id?: string): Promise<string> {
  const link = [webPrefix, type, ...(id ? [encodeURIComponent(id)] : [])].join('/');
  const answer = await client?.post<{ shortLink?: unknown }>('', {
    domain,
    link,
    androidPackage: Config.GOOGLE_PACKAGE_NAME,
    iosBundleId: setting('APPLE_BUNDLE_ID'),
    appStoreId: Config.APPLE_APP_ID,
    forcedRedirect: true,
  });
  const short = answer?.ok ? answer.data?.shortLink : undefined;
  return typeof short === 'string' && short.startsWith('https://') ? short : link;
}

/** The address to which a short link leads. Any other address stays as it is. */
export async function resolveShortLink(address: string | null): Promise<string | null> {
  if (!domain || !address?.startsWith(domain)) return address;
  try {
    return (await fetch(address, { method: 'HEAD' })).url;
  } catch {
    return null;
  }
}
