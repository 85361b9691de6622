import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { call, put, select, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage, type FlashMessage } from '#/core/flash-messages';
import { recordAnswer, serverMessage, type ApiResponse } from '#/core/http/response';
import { throughAbsence } from '#/core/http/through-absence';
import { sendingFlow, type SendingPlace } from '#/core/navigation/sending-place';
import type { Id, SellerItemRecord } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { i18n } from '#/i18n/i18n';
import { reportError } from '#/platform/crash-reports';
import itemNameStateSelector from './item-name-selectors';
import type { getDraftService } from './selling-services';

/**
 * An item that its seller has just sent off, to be listed or to be kept as a draft. That takes minutes with a video.
 * Meanwhile the seller can leave the flow, by a notification for one, and begin another item with the same steps.
 */
export interface Sending {
  /** The store as it stood at the press, and with it every answer of the flow. */
  answers: StoreState;
  /** Where the item was sent from. */
  flow: SendingPlace;
  /** Waits until the items that were sent before have arrived, or failed. */
  turn: () => Promise<unknown>;
}

type SellerService<T> = (sellerId: Id) => Promise<ApiResponse<T>>;

/** The ends of what is on its way, by the flow that has sent it. */
const underWay = new Map<string | undefined, Promise<void>>();

/**
 * Sends an item off. A flow has one item, so another press in it changes nothing while that item is on its way. No error
 * leaves this: `failed` tells of it.
 */
export function* send(
  work: (sending: Sending) => Workflow,
  failed: (sending: Sending) => Workflow,
): Workflow {
  const flow = sendingFlow();
  if (underWay.has(flow.key)) return;
  const earlier = [...underWay.values()];
  let end = () => {};
  underWay.set(flow.key, new Promise((resolve) => (end = resolve)));
  const sending = { answers: yield* select(), flow, turn: () => Promise.all(earlier) };
  try {
    yield* call(work, sending);
  } catch (error) {
    reportError(error, 'Sending an item failed');
    yield* call(failed, sending);
  } finally {
    underWay.delete(flow.key);
    end();
  }
}

/**
 * A call that brings a part of an item to the marketplace. Sellers look at other apps meanwhile, and what breaks off then
 * is sent again. `find` looks first for what the marketplace would have twice otherwise.
 */
export const itemCall = <T>(service: SellerService<T>, find?: SellerService<T | undefined>) =>
  sellerCall((sellerId) => throughAbsence(() => service(sellerId), find && (() => find(sellerId))));

/** Looks what a stored item has of a part by now. Nothing, zero and false all say that the part is missing. */
export const findIn =
  <T>(load: typeof getDraftService, id: Id, read: (item: SellerItemRecord) => T) =>
  async (sellerId: Id) => {
    const answer = recordAnswer(await load(sellerId, id));
    return answer.ok ? { ...answer, data: read(answer.data) || undefined } : answer;
  };

/** The flows whose items have arrived. */
const finished = new Set<string | undefined>();

/** Whether the item of a flow has arrived. A browser's history leads back to its steps, from where it could go out again. */
export const isFinished = (flow: string) => finished.has(flow);

/** Closes the flow of an item that has arrived. */
export function leaveFlow({ flow }: Sending) {
  finished.add(flow.key);
  flow.close();
}

/** Changes the form that the item was sent from. Once its flow is closed, the form may be that of the next item. */
export function* toForm({ flow }: Sending, action: AnyAction): Workflow {
  if (flow.isOpen()) yield* put(action);
}

/**
 * Tells a seller who has left the flow what became of the item, since its sheet can't. `message` is a key of "sell" that
 * may name the item, and the `reasons` are keys too, or texts of the server.
 */
export function tellElsewhere(
  { answers, flow }: Sending,
  { type, message }: Pick<FlashMessage, 'type' | 'message'>,
  reasons: string[] = [],
) {
  if (flow.isInFront()) return;
  const title = itemNameStateSelector(answers).itemInfo.title.en;
  const written = (key?: string) => i18n.t(key, { ns: 'sell', value: title });
  showFlashMessage({
    type,
    message: written(message),
    description: reasons.map(written).join(' '),
    autoHide: type === 'success',
  });
}

/** Tells that the marketplace didn't take the item at all. `close` takes the sheet away, so that the seller can try again. */
export function* refused(
  sending: Sending,
  answer: ApiResponse,
  { close, message }: { close: AnyAction; message: string },
): Workflow {
  yield* toForm(sending, close);
  if (sending.flow.isInFront()) flashFailure(answer);
  const reason = answer.status === undefined ? i18n.t('connect_to_the_internet') : serverMessage(answer);
  tellElsewhere(sending, { type: 'danger', message }, reason ? [reason] : []);
}
