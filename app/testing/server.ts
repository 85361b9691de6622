import { vi } from 'vitest';
import { API_URL } from '#/core/base/settings';

/** What a call is answered with: a body, a refusal, or a function that decides when it is asked. */
export type Answer = unknown | ((request: { body: unknown; query: URLSearchParams }) => unknown);

export const refusal = (status: number, message?: string, code?: string) =>
  new Response(JSON.stringify({ error: { message, code, statusCode: status } }), { status });

/**
 * Stands where the servers are. `answers` go by "METHOD path"; any other call gets a 404. `calls` lists what was
 * asked, so that a test can say what left the app, and in which order; `bodies` holds what each call sent last.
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

/** An answer that the test gives when it wants to. */
export function later<T>() {
  let answer: (value: T) => void = () => undefined;
  const promise = new Promise<T>((resolve) => {
    answer = resolve;
  });
  return { answer, wait: () => promise };
}

/** Lets everything run that waits for nothing but storage and the answers at hand. */
export const settled = () => new Promise((done) => setTimeout(done, 20));
