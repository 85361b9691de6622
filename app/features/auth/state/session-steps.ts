import { storageWriteOwned } from '#/core/base/storage';
import { call, put, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { AuthResponse } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';

/** An answer without a token and a user signs nobody in, whatever its status says. */
export const sessionAnswer = (response: ApiResponse<AuthResponse>): ApiResponse<AuthResponse> =>
  response.ok && !(response.data?.accessToken && response.data.user?.id)
    ? { ok: false, status: response.status }
    : response;

/** Keeps a sign-in on the device, where a restart finds it and the HTTP clients take their token from. */
export function* storeSession({ accessToken, user }: AuthResponse): Workflow {
  yield* call(storageWriteOwned, 'accessToken', accessToken, 'userId', user.id);
}

export function* openSession(session: AuthResponse): Workflow {
  yield* call(storeSession, session);
  yield* put(RootScreenActions.signIn(session.user, session.accessToken));
}
