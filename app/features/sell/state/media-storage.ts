import { BUCKET_NAME, setting } from '#/core/base/settings';
import { createClient } from '#/core/http/client';
import { throughAbsence } from '#/core/http/through-absence';
import { watchAbsence } from '#/platform/app-activity';
import { localMarketplace } from '#/platform/local-marketplace';
import { sendFile } from '#/platform/object-storage';
import { objectPath, signedHeaders, type StorageCredentials } from '#/platform/object-storage-signature';

/**
 * Where the photos and videos of listings go: a bucket of Amazon S3, written to with the credentials that a Cognito
 * identity pool gives to guests. Without them the local marketplace stands in for both.
 */
const identityPool = setting('MEDIA_IDENTITY_POOL_ID');
const region = setting('MEDIA_REGION') || 'eu-west-1';
const bucket =
  setting('MEDIA_STORAGE') ||
  (BUCKET_NAME ? `https://${BUCKET_NAME}.s3.${region}.amazonaws.com/` : `${localMarketplace}storage/`);
const identities = createClient(
  setting('MEDIA_IDENTITIES') ||
    (identityPool
      ? `https://cognito-identity.${identityPool.split(':')[0]}.amazonaws.com/`
      : `${localMarketplace}identities/`),
);

/**
 * How far the storage's clock is ahead of this device's, in milliseconds. The storage refuses a signature whose time is a
 * quarter of an hour off, as on a phone whose user has set the clock by hand.
 */
let ahead = 0;
const timeThere = () => Date.now() + ahead;
function setClock(date?: string | null) {
  const time = Date.parse(date ?? '');
  if (time) ahead = time - Date.now();
}

const ask = <Answer>(operation: string, body: object) =>
  throughAbsence(() =>
    identities.post<Answer>('', body, {
      // With a transport of its own, the call would have the time of an upload.
      timeLimit: 30_000,
      async transport(address, request) {
        const answer = await fetch(address, request);
        setClock(answer.headers.get('date'));
        return answer;
      },
      headers: {
        'Content-Type': 'application/x-amz-json-1.1',
        'X-Amz-Target': `AWSCognitoIdentityService.${operation}`,
      },
    }),
  );

interface Issued {
  Credentials?: {
    AccessKeyId: string;
    SecretKey: string;
    SessionToken: string;
    /** In seconds since 1970. */
    Expiration: number;
  };
}

/** A long video may still be on its way when the credentials end, so they are renewed some minutes before. */
const margin = 5 * 60_000;
let held: { credentials: StorageCredentials; until: number } | undefined;

async function credentials(): Promise<StorageCredentials | undefined> {
  if (held && held.until > timeThere()) return held.credentials;
  const identity = await ask<{ IdentityId: string }>('GetId', { IdentityPoolId: identityPool });
  const answer = identity.ok
    ? await ask<Issued>('GetCredentialsForIdentity', { IdentityId: identity.data?.IdentityId })
    : identity;
  const issued = answer.ok ? answer.data?.Credentials : undefined;
  if (!issued) return undefined;
  const { AccessKeyId, SecretKey, SessionToken, Expiration } = issued;
  held = {
    credentials: { accessKeyId: AccessKeyId, secretKey: SecretKey, sessionToken: SessionToken },
    until: Expiration * 1000 - margin,
  };
  return held.credentials;
}

/**
 * How long to wait before each try, in milliseconds. A phone that leaves its Wi-Fi is offline for a moment. What the
 * storage refuses needs no wait: the credentials may have ended early, or the clock may have been set since.
 */
const allTries = [0, 2000, 20_000];
const longWait = 20_000;

/**
 * What the files of one item, which go out one after the other, know of the connection: the pauses before each try of the next
 * one. A file that is lost after all its tries leaves a single one to each of those behind it, until one arrives. If that
 * one waits long in vain, too, the others are given up, since they would wait as long.
 */
export interface Line {
  tries: number[];
  /**
   * Whether the last try has waited long in vain. One more such wait is enough to give the next file up, however many tries
   * it has.
   */
  isSilent: boolean;
}
export const newLine = (isSilent = false): Line => ({ tries: allTries, isSilent });

/**
 * Sends a file of this device to the bucket. Completes with the address of the stored object, or with nothing where the
 * storage did not take it, however often it was tried. A file that can't be read throws.
 */
export async function storeFile(
  line: Line,
  uri: string,
  key: string,
  metadata: Record<string, string>,
): Promise<string | undefined> {
  const address = `${bucket}${objectPath(key)}`;
  const wasSilent = line.isSilent;
  let isRefused = false;
  for (const pause of line.tries) {
    if (pause && !isRefused) await new Promise((resolve) => setTimeout(resolve, pause));
    const wasAway = watchAbsence();
    const begun = Date.now();
    const allowed = await credentials();
    const answer =
      allowed &&
      (await sendFile(uri, address, () =>
        signedHeaders({ address, region, metadata }, allowed, new Date(timeThere())),
      ));
    const status = answer?.status ?? 0;
    if (status >= 200 && status < 300) {
      Object.assign(line, newLine());
      return address;
    }
    // The next try has new credentials, and the time.
    held = undefined;
    setClock(answer?.date);
    isRefused = status >= 400 && status < 500;
    line.isSilent = !isRefused && Date.now() - begun > longWait && !wasAway();
    // Credentials are small. Where they don't come, no file gets through.
    if (line.isSilent && (!allowed || wasSilent || line.tries.length === 1)) {
      line.tries = [];
      return undefined;
    }
  }
  if (!isRefused) line.tries = line.tries.slice(0, 1);
  return undefined;
}
