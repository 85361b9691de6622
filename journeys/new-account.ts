import type { APIRequestContext } from '@playwright/test';
import type { AuthResponse, City } from '#/core/records';

/** The latest code that was sent to a mobile number or an e-mail address. */
export async function codeFor(request: APIRequestContext, receiver: string): Promise<string> {
  const sent = (await (await request.get('/outbox')).json()) as { to: string; code: string }[];
  return sent.find(({ to }) => to === receiver)!.code;
}

/** Opens a new account. All journeys use the same marketplace, so one that changes an account needs its own. */
export async function openAccount(request: APIRequestContext) {
  const post = async (path: string, data: object = {}) => (await request.post(`/${path}`, { data })).json();
  // So many numbers that no two journeys of a run meet on one, which the marketplace would refuse.
  const mobileNumber = `5${1_000_000 + Math.floor(Math.random() * 9_000_000)}`;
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

/** Logs an account in, to prepare it without the app. `post` sends to the account's own paths. */
export async function signIn(request: APIRequestContext, account: { email: string; password: string }) {
  const answer = await request.post('/api/Users/login', { data: account });
  const { accessToken, user } = (await answer.json()) as AuthResponse;
  const headers = { Authorization: accessToken };
  const post = (path: string, data?: object) =>
    request.post(`/api/Users/${user.id}/${path}`, { headers, data });
  return { user, headers, post };
}

/** Gives an account an address in Kuwait, and completes with its id. */
export async function addAddress(request: APIRequestContext, { post }: Awaited<ReturnType<typeof signIn>>) {
  const [city] = (await (await request.get('/api/Settings/cities?country=KW')).json()) as City[];
  const address = await post('address', {
    label: 'Villa',
    country: 'KW',
    cityId: city.id,
    areaId: city.area![0].id,
    block: '4',
    street: 'Salem Al-Mubarak',
    building: '12',
    mobileNumber: '50000001',
  });
  return ((await address.json()) as { id: string }).id;
}
