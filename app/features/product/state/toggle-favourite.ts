import type { AnyAction } from '#/core/base/reducer';
import { put, type Workflow } from '#/core/base/workflows';
import { serverMessage } from '#/core/http/response';
import { changeFavourite } from '#/core/session/favourite-marks';
import type { favouriteToggle } from './product-list-rules';

/** The worker behind the hearts whose mark comes with the product. A refused change stays as the user chose it. */
export const toggleFavourite = (failed: (errorMessage?: string) => AnyAction) =>
  function* toggleFavouriteSaga({ productId, isFavourite }: ReturnType<typeof favouriteToggle>): Workflow {
    const answer = yield* changeFavourite(productId, isFavourite);
    if (!answer.ok) yield* put(failed(serverMessage(answer)));
  };
