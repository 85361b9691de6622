/*
 * Builds a fresh server whenever open is called and reaches it through Fastify's inject, so
 * requests get to the routes without a network port. logIn, captcha and lastCode are shortcuts on
 * top of call; the token that logIn returns has to be handed to later calls, as nothing here
 * remembers it.
 */
import type { InjectOptions } from 'fastify';
import type { UserProfileRecord } from '#/core/records';
import { createServer, sampleAccounts, type SandboxOptions } from './server';

/** A marketplace of the test's own, and a way to call it. */
export function open(options?: SandboxOptions) {
  const server = createServer(options);
  const call = async <T = unknown>(
    name: string,
    {
      token,
      body,
      ...rest
    }: { token?: string; body?: object; headers?: Record<string, string>; payload?: string } = {},
  ) => {
    const [method, url] = name.split(' ');
    // The order of the spreads matters: a payload text in rest replaces body, and headers comes
    // last because rest.headers would otherwise replace the object with the token in it.
    const answer = await server.inject({
      method: method as InjectOptions['method'],
      url: `/${url}`,
      payload: body,
      ...rest,
      headers: { ...(token && { authorization: token }), ...rest.headers },
    });
    const isJson = String(answer.headers['content-type']).includes('json');
    return {
      status: answer.statusCode,
      headers: answer.headers,
      data: (isJson ? answer.json() : answer.body) as T,
    };
  };
  const logIn = async (account = sampleAccounts[0]) => {
    const body = { realm: 'user', username: `965${account.mobileNumber}`, password: account.password };
    const { data } = await call<{ accessToken: string; user: UserProfileRecord }>('POST api/Users/login', {
      body,
    });
    return { token: data.accessToken, id: data.user.id, user: data.user };
  };
  const captcha = async () => (await call<{ token: string }>('POST captcha/token')).data.token;
  const lastCode = async () => (await call<{ code: string }[]>('GET outbox')).data[0].code;
  return { call, logIn, captcha, lastCode };
}
