import { userLeft } from '#/core/base/slices';
import { storageRead } from '#/core/base/storage';
import { call, race, select, take, type Workflow } from '#/core/base/workflows';
import { nobodysAnswer, type ApiResponse } from '#/core/http/response';
import type { Id } from '#/core/records';
import { selectUserProfile } from './root-selectors';

type Service<T> = (id: Id) => Promise<ApiResponse<T>>;

/**
 * A call for the signed-in user: `yield* ownCall((userId) => getProfileService(userId))`. Without a user nothing is
 * sent, and an answer that comes after the user has left is dropped. Both count as a failure without a server's text,
 * of which `flashFailure` says nothing. The device's storage says who the user is, as it also gives the call its token:
 * while the app starts, the store may know neither.
 */
export function* ownCall<T>(service: Service<T>): Workflow<ApiResponse<T>> {
  const userId = yield* call(storageRead<Id>, 'userId');
  if (!userId) return nobodysAnswer;
  const { answer } = yield* race({ answer: call(service, userId), left: take(userLeft.type) });
  const isStillTheirs = answer && (yield* call(storageRead<Id>, 'userId')) === userId;
  return isStillTheirs ? answer : nobodysAnswer;
}

/** The same for a call that goes by the user's seller record. Whoever doesn't sell yet has none, and sends nothing. */
export function* sellerCall<T>(service: Service<T>): Workflow<ApiResponse<T>> {
  const sellerId = (yield* select(selectUserProfile()))?.seller?.id;
  return sellerId ? yield* ownCall(() => service(sellerId)) : nobodysAnswer;
}
