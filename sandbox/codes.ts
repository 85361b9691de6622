import { randomInt } from 'node:crypto';
import type { Call } from './call';
import { newId, newSecret, type Account } from './marketplace';
import { unprocessable } from './refusals';

/** One-time codes, and the captcha that has to be solved before one is sent. */

const validFor = 10 * 60_000;
const tries = 5;

/** Takes the captcha's token from the body. It is good for one request. */
export function spendCaptcha(call: Call) {
  if (!call.market.captchaTokens.delete(call.text('reCaptchaToken'))) {
    throw unprocessable(
      'Please confirm once more that you are human.',
      'يرجى التأكيد مرة أخرى أنك لست روبوتاً.',
    );
  }
}
export function issueCaptcha(call: Call) {
  const token = newSecret();
  call.market.captchaTokens.add(token);
  return { token };
}

/** Sends a code to a mobile number or an e-mail address, and returns the id of the request. */
export function sendCode(call: Call, to: string, account?: Account) {
  const { market } = call;
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  market.codes.set(to, { code, until: Date.now() + validFor, tries });
  market.outbox.unshift({ to, code, sentOn: new Date().toISOString() });
  market.print(`One-time code for ${to}: ${code}`);
  const id = newId();
  market.codeRequests.set(id, { to, account, verified: false });
  return id;
}

/** Checks a code by its receiver. So a code that was sent again also counts for the first request. */
export function checkCode(call: Call, to: string, code: string) {
  const sent = call.market.codes.get(to);
  if (!sent || sent.until < Date.now() || sent.tries === 0) {
    throw unprocessable(
      'This code has expired. Ask for a new one.',
      'انتهت صلاحية هذا الرمز. اطلب رمزاً جديداً.',
    );
  }
  if (sent.code !== code) {
    sent.tries--;
    throw unprocessable('This code is not right.', 'هذا الرمز غير صحيح.');
  }
  call.market.codes.delete(to);
}

/** The request that the body names by `field`. */
export function codeRequest(call: Call, field: 'otpRequestId' | 'requestId') {
  const request = call.market.codeRequests.get(call.text(field));
  if (!request) throw unprocessable('Ask for a new code first.', 'اطلب رمزاً جديداً أولاً.');
  return request;
}
