import type { APIRequestContext } from '@playwright/test';

/** The latest code that was sent to a mobile number or an e-mail address. */
export async function codeFor(request: APIRequestContext, receiver: string): Promise<string> {
  const sent = (await (await request.get('/outbox')).json()) as { to: string; code: string }[];
  return sent.find(({ to }) => to === receiver)!.code;
}

/** An account of its own, since every journey meets the same marketplace. */
export async function openAccount(request: APIRequestContext) {
  const post = async (path: string, data: object = {}) => (await request.post(`/${path}`, { data })).json();
  const mobileNumber = `510${10_000 + Math.floor(Math.random() * 90_000)}`;
  const password = 'Forgotten1';
  const { token } = await post('captcha/token');
  const number = { countryCode: '965', mobileNumber, reCaptchaToken: token };
  const { otpRequestId } = (await post('api/Users/send-otp', number)).data;
  const otp = await codeFor(request, `965${mobileNumber}`);
  await post('api/Users/verify-otp', { otpRequestId, otp });
  const { accessToken, user } = await post('api/Users/register-via-otp-request', { otpRequestId, password });
  const email = `u${mobileNumber}@example.com`;
  await request.patch(`/api/Users/${user.id}/onBoarding`, {
    headers: { Authorization: accessToken },
    data: { firstName: 'Hessa', lastName: 'Nasser', email },
  });
  return { mobileNumber, email, password };
}
