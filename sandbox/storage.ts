import { createHash, createHmac, randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { newSecret, type Marketplace } from './marketplace';

/**
 * Stands in for the object storage of Amazon S3 and for the Cognito service that lets guests write to it. As there, the
 * marketplace knows nothing of a file until somebody tells it the address.
 */

export interface StoredObject {
  data: Buffer;
  /** What the app has sent along: to which draft the file belongs, for one. */
  metadata: Record<string, string>;
}

const hour = 3600;
const identityPath = '/identities';
const bucketPath = '/storage/';

const mac = (key: string | Buffer, text: string) => createHmac('sha256', key).update(text).digest();

/** Reckons the signature of a request anew, from what has arrived. */
function hasGoodSignature(request: FastifyRequest, secretKey: string) {
  const [, accessKeyId, day, region, names, signature] =
    /^AWS4-HMAC-SHA256 Credential=([^/]+)\/(\d{8})\/([^/]+)\/s3\/aws4_request, SignedHeaders=([^,]+), Signature=(\w+)$/.exec(
      request.headers.authorization ?? '',
    ) ?? [];
  if (!accessKeyId) return false;
  const header = (name: string) => String(request.headers[name] ?? '').trim();
  const isComplete = Object.keys(request.headers).every(
    (name) => !name.startsWith('x-amz-') || names.split(';').includes(name),
  );
  const canonical = [
    request.method,
    request.raw.url,
    '',
    ...names.split(';').map((name) => `${name}:${header(name)}`),
    '',
    names,
    header('x-amz-content-sha256'),
  ].join('\n');
  const scope = `${day}/${region}/s3/aws4_request`;
  const digest = createHash('sha256').update(canonical).digest('hex');
  const key = [day, region, 's3', 'aws4_request'].reduce<string | Buffer>(mac, `AWS4${secretKey}`);
  const text = ['AWS4-HMAC-SHA256', header('x-amz-date'), scope, digest].join('\n');
  return isComplete && names.split(';').includes('host') && mac(key, text).toString('hex') === signature;
}

const refusal = (code: string) => `<?xml version="1.0"?><Error><Code>${code}</Code></Error>`;

export function serveStorage(app: FastifyInstance, market: Marketplace) {
  const secrets = new Map<string, string>();

  // Files come without a type, and the identity service has one of its own, so these routes take any body as it is.
  app.register(async (storage) => {
    storage.removeAllContentTypeParsers();
    storage.addContentTypeParser('*', { parseAs: 'buffer' }, async (_: FastifyRequest, body: Buffer) => body);

    storage.post(identityPath, (request, reply) => {
      const operation = String(request.headers['x-amz-target']).split('.')[1];
      reply.type('application/x-amz-json-1.1');
      if (operation === 'GetId') return reply.send(JSON.stringify({ IdentityId: `local:${randomUUID()}` }));
      if (operation !== 'GetCredentialsForIdentity') return reply.code(400).send(refusal('UnknownOperation'));
      const [sessionToken, secretKey] = [newSecret(), newSecret()];
      secrets.set(sessionToken, secretKey);
      const Credentials = {
        AccessKeyId: 'LOCAL',
        SecretKey: secretKey,
        SessionToken: sessionToken,
        Expiration: Date.now() / 1000 + hour,
      };
      return reply.send(JSON.stringify({ Credentials }));
    });

    storage.put(`${bucketPath}*`, (request, reply) => {
      const secretKey = secrets.get(String(request.headers['x-amz-security-token']));
      if (!secretKey) return reply.code(403).type('application/xml').send(refusal('InvalidToken'));
      if (!hasGoodSignature(request, secretKey)) {
        return reply.code(403).type('application/xml').send(refusal('SignatureDoesNotMatch'));
      }
      const metadata = Object.entries(request.headers).flatMap(([name, value]) =>
        name.startsWith('x-amz-meta-') ? [[name.slice('x-amz-meta-'.length), String(value)]] : [],
      );
      const key = (request.params as { '*': string })['*'];
      market.stored.set(key, { data: request.body as Buffer, metadata: Object.fromEntries(metadata) });
      return reply.code(200).send();
    });
  });
}

/** The object that lies under an address of this storage. */
export function storedObject(
  market: Marketplace,
  address: string,
): [key: string, object: StoredObject] | undefined {
  const key = decodeURIComponent(address.split(bucketPath)[1] ?? '');
  const object = market.stored.get(key);
  return object && [key, object];
}
