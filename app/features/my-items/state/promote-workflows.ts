import { delay, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { nobodysAnswer, recordWith, serverMessage, type ApiResponse } from '#/core/http/response';
import { sendingScreen } from '#/core/navigation/sending-place';
import type { Id, SellerItemRecord } from '#/core/records';
import { cancelPromoteSellerServices, promoteSellerServices } from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import { headlineElsewhere } from './current-item';
import { selectedListing } from './my-items-selectors';
import { MyListItemsActions } from './my-list-items-slice';
import { PromotionActions as Actions } from './promote-slice';

type Service = (sellerId: Id, listing: SellerItemRecord) => Promise<ApiResponse<SellerItemRecord>>;

/** A call for the current listing, which answers with the listing as it is afterwards. */
function* listingCall(service: Service): Workflow<ApiResponse<SellerItemRecord>> {
  const listing = yield* select(selectedListing);
  return listing
    ? recordWith('id')(yield* sellerCall((sellerId) => service(sellerId, listing)))
    : nobodysAnswer;
}

/** How long the success shows, and how long the screen stays after it. */
const pause = 1500;

function* promoteItemSaga({ discount, ...promotion }: ReturnType<typeof Actions.promoteItem>): Workflow {
  const page = sendingScreen();
  const listing = yield* select(selectedListing);
  const { promotionMode, startDate, endDate } = promotion;
  const answer = yield* listingCall((sellerId, { id, title }) =>
    promoteSellerServices(sellerId, id, {
      name: title,
      startDate,
      endDate,
      promotionMode,
      discountPercentage: discount,
    }),
  );
  if (!answer.ok) {
    const headline = yield* headlineElsewhere(listing, page);
    yield* put(Actions.promoteFail(explainToForm(answer, !headline, headline)));
    return;
  }
  yield* put(Actions.promoteSuccess());
  yield* put(MyListItemsActions.listedItemRefreshed(answer.data));
  yield* delay(pause);
  yield* put(Actions.hidePromoteSuccessModal());
  yield* delay(pause);
  page.close();
}

function* cancelPromotionSaga(): Workflow {
  const answer = yield* listingCall((sellerId, { id }) => cancelPromoteSellerServices(sellerId, id));
  if (!answer.ok) {
    flashFailure(answer);
    yield* put(Actions.cancelPromotionFail(serverMessage(answer)));
    return;
  }
  yield* put(MyListItemsActions.listedItemRefreshed(answer.data));
  yield* put(Actions.hidePromotionModal());
  yield* put(Actions.cancelPromotionSuccess());
}

export const promoteRootSagaWatcher = ownWatcher(
  on(Actions.promoteItem, promoteItemSaga, () => Actions.promoteFail('error')),
  on(Actions.cancelPromotion, cancelPromotionSaga, () => Actions.cancelPromotionFail()),
);
