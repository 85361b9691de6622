import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Credentials that a storage service gives out for a while. */
export interface StorageCredentials {
  accessKeyId: string;
  secretKey: string;
  sessionToken: string;
}
export interface ObjectToSign {
  /** Where the object will lie, with its path encoded already. */
  address: string;
  region: string;
  /** What the storage keeps beside the object, by lower-case name. */
  metadata: Record<string, string>;
}

const algorithm = 'AWS4-HMAC-SHA256';
/** The signature leaves the file out, so that no phone has to read it twice. */
const unsignedBody = 'UNSIGNED-PAYLOAD';

const mac = (key: Uint8Array, text: string) => hmac(sha256, key, utf8ToBytes(text));

/**
 * The headers that let a PUT into a bucket of Amazon S3 pass: signature version 4. Names are lower-case here, and
 * signed in their alphabetical order.
 */
export function signedHeaders(
  { address, region, metadata }: ObjectToSign,
  { accessKeyId, secretKey, sessionToken }: StorageCredentials,
  now = new Date(),
): Record<string, string> {
  const [, host = '', pathname] = /^https?:\/\/([^/]+)(.*)$/.exec(address) ?? [];
  const time = now.toISOString().replace(/[-:]|\.\d+/g, '');
  const day = time.slice(0, 8);

  const sent: Record<string, string> = {
    'x-amz-content-sha256': unsignedBody,
    'x-amz-date': time,
    'x-amz-security-token': sessionToken,
    ...Object.fromEntries(Object.entries(metadata).map(([name, value]) => [`x-amz-meta-${name}`, value])),
  };
  // Every client writes the host itself, but it has to be signed.
  const signed = Object.entries({ ...sent, host }).sort(([a], [b]) => (a < b ? -1 : 1));
  const names = signed.map(([name]) => name).join(';');
  const headers = signed.map(([name, value]) => `${name}:${value.trim()}\n`).join('');
  const request = ['PUT', pathname, '', headers, names, unsignedBody].join('\n');

  const scope = [day, region, 's3', 'aws4_request'];
  const digest = bytesToHex(sha256(utf8ToBytes(request)));
  const text = [algorithm, time, scope.join('/'), digest].join('\n');
  const key = scope.reduce(mac, utf8ToBytes(`AWS4${secretKey}`));
  const credential = [accessKeyId, ...scope].join('/');
  const signature = bytesToHex(mac(key, text));
  return {
    ...sent,
    authorization: `${algorithm} Credential=${credential}, SignedHeaders=${names}, Signature=${signature}`,
  };
}

/** Encodes a key as a path. The service reckons its signature with these signs encoded, which browsers leave alone. */
export const objectPath = (key: string) =>
  key
    .split('/')
    .map((part) =>
      encodeURIComponent(part).replace(
        /[!'()*]/g,
        (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`,
      ),
    )
    .join('/');
