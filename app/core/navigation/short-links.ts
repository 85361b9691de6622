import { Config } from '#/core/base/config';
import { setting } from '#/core/base/settings';
import { createClient } from '#/core/http/client';
import type { ApiResponse } from '#/core/http/response';
import { throughAbsence } from '#/core/http/through-absence';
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

const follow = (address: string): Promise<ApiResponse<string>> =>
  fetch(address, { method: 'HEAD' }).then(
    ({ status, url }) => ({ ok: true, status, data: url }),
    () => ({ ok: false }),
  );

/**
 * The address to which a short link leads. Any other address stays as it is. Most links are tapped in another app, and an
 * iPhone can break off what is sent just after its user has come from there.
 */
export async function resolveShortLink(address: string | null): Promise<string | null> {
  if (!domain || !address?.startsWith(domain)) return address;
  const answer = await throughAbsence(() => follow(address));
  return answer.ok ? answer.data : null;
}
