import { vi } from 'vitest';
import { API_URL } from '#/core/base/settings';

interface Asked {
  body: unknown;
  query: URLSearchParams;
}
/** What a call is answered with: a body, a refusal, or a function that decides when it is asked. */
export type Answer = ((request: Asked) => unknown) | object | string | number | boolean | null | undefined;

export const refusal = (status: number, message?: string, code?: string) =>
  new Response(JSON.stringify({ error: { message, code, statusCode: status } }), { status });

/**
 * Answers in place of the servers. `answers` go by "METHOD path"; any other call gets a 404. `calls` lists what was
 * asked, in its order, and `bodies` holds what each call sent last.
 */
export function startServer(answers: Record<string, Answer>) {
  const calls: string[] = [];
  const bodies: Record<string, unknown> = {};
  vi.stubGlobal('fetch', async (target: string, { method = 'GET', body }: RequestInit = {}) => {
    const address = new URL(target, API_URL);
    const call = `${method} ${decodeURIComponent(address.pathname.slice(1))}`;
    calls.push(call);
    bodies[call] = typeof body === 'string' ? JSON.parse(body) : body;
    if (!Object.hasOwn(answers, call)) return refusal(404, 'Not here', 'NOT_FOUND');
    const given = answers[call];
    const answer =
      typeof given === 'function' ? await given({ body: bodies[call], query: address.searchParams }) : given;
    if (answer instanceof Response) return answer.clone();
    return new Response(answer === undefined ? null : JSON.stringify(answer));
  });
  return { calls, bodies, answers };
}

/** An answer that comes when the test gives it. */
export function later<T>() {
  let answer: (value: T) => void = () => undefined;
  const promise = new Promise<T>((resolve) => {
    answer = resolve;
  });
  return { answer, wait: () => promise };
}

/** Waits until everything has run that only waits for storage and for answers that are there. */
export const settled = () => new Promise((done) => setTimeout(done, 20));
