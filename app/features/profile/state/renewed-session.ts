import { call, type Workflow } from '#/core/base/workflows';
import type { ApiResponse, Wrapped } from '#/core/http/response';
import type { AuthResponse, Id } from '#/core/records';
import { ownCall } from '#/core/session/own-call';
import { openSession, sessionAnswer } from '#/features/auth/state/session-steps';

/**
 * A call that changes what the user signs in with. The marketplace answers with a new token and the changed profile,
 * which take the place of the old ones, unless the user has left by then.
 */
export function* renewedSession(
  service: (userId: Id) => Promise<ApiResponse<Wrapped<AuthResponse>>>,
): Workflow<ApiResponse<AuthResponse>> {
  const answer = yield* ownCall(service);
  const session = answer.ok ? sessionAnswer({ ...answer, data: answer.data?.data }) : answer;
  if (session.ok) yield* call(openSession, session.data);
  return session;
}
