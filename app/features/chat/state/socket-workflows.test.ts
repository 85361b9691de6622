import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import type { Socket } from 'socket.io-client';
import { adjustEvent } from '#/core/base/constants';
import { userLeft } from '#/core/base/slices';
import { storageRead } from '#/core/base/storage';
import { flashMessages } from '#/core/flash-messages';
import { RootScreenActions } from '#/core/session/root-slice';
import type { OutsideCall } from '#/platform/outside-calls.web';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { selectOfferDetailData } from './chat-detail-selectors';
import { ChatDetailActions, chatDetailReducer } from './chat-detail-slice';
import { messages } from './chat-messages';
import type { Conversation, ConversationMessage, OutgoingChatMessage } from './chat-records';
import { keepWaiting } from './kept-messages';
import { selectThread, SocketRootSelector } from './socket-selectors';
import { SocketActions } from './socket-slice';
import type { WaitingMessage } from './waiting-rules';

const { navigate, front } = vi.hoisted(() => ({ navigate: vi.fn(), front: { isThere: true } }));
vi.mock('#/core/navigation/navigation-service', () => ({ navigate }));
vi.mock('#/core/navigation/in-front', () => ({ screenInFront: () => () => front.isThere }));

const user = { id: 'u1', seller: { id: 's1' } };
const threadCall = (key: string) => `GET app/v1/conversations/${key}`;

let time = 0;
const written = (text: string, more: Partial<ConversationMessage> = {}): ConversationMessage => ({
  _id: `m${(time += 1)}`,
  type: 'string',
  message: text,
  user_id: 'u1',
  createdAt: new Date(time * 60_000).toISOString(),
  ...more,
});
const threadOf = (key: string, said: ConversationMessage[] = [], more: Partial<Conversation> = {}) => ({
  data: {
    conversation: { _id: `row ${key}`, reference_id: key, buyer_id: 'u2', seller_id: 'u1', ...more },
    messages: said,
  },
});

/** The app with a conversation open and a connection that the test cuts and brings back. */
async function start(answers: Record<string, Answer> = {}, { isConnected = true, stored = {} } = {}) {
  const app = await startApp({ answers: { [threadCall('a')]: threadOf('a'), ...answers }, user, stored });
  // What still waits for a thread would ask the servers of the next test.
  onTestFinished(() => void app.store.dispatch(userLeft));
  const sent: [string, OutgoingChatMessage][] = [];
  let connections = 0;
  const socket = {
    id: '',
    connected: false,
    emit: (name: string, data: OutgoingChatMessage) => sent.push([name, data]),
  };
  const connect = async () => {
    Object.assign(socket, { connected: true, id: `socket ${(connections += 1)}` });
    await app.dispatch(
      SocketActions.setSocket(socket as unknown as Socket),
      SocketActions.connectionAnnounced(socket.id),
    );
  };
  if (isConnected) await connect();
  await app.dispatch(SocketActions.getConversationDetail('a'));
  const write = (text: string, key = 'a') =>
    app.dispatch(SocketActions.sendChatMessage(messages.text(text)(key, user.id)));
  return {
    ...app,
    connect,
    write,
    cut: () => (socket.connected = false),
    /** What went over the connection: where to, and what. */
    sent: () =>
      sent.map(([, { conversationId, messagePayload }]) => [conversationId, messagePayload.message]),
    payloads: () => sent.map(([, data]) => data),
    chat: () => app.read(SocketRootSelector),
    shown: () => app.read(selectThread).map(({ message }) => message),
  };
}

beforeEach(() => {
  front.isThere = true;
});
afterEach(() => {
  navigate.mockReset();
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

describe('messages', () => {
  it.each([
    ['call 12345678 now', 'call *******8 now'],
    ['222-333-4444 or 555-666-7777', '******* or 555-666-7777'],
    ['(123) 456 7890', '*******'],
    ['for 150', 'for 150'],
    ['1234 5678', '1*******'],
    ['<b>{{value}}</b> مرحباً 🙂', '<b>{{value}}</b> مرحباً 🙂'],
  ])('"%s" goes out as "%s"', async (typed, sentText) => {
    const { write, sent, payloads } = await start();
    await write(typed);
    expect(sent()).toEqual([['a', sentText]]);
    expect(payloads()[0].token).toBe('token of u1');
  });

  it('wait for the connection, then go out in their order, without those that had arrived over the last one', async () => {
    const before = written('ok');
    const { answers, write, cut, connect, sent, chat } = await start({
      [threadCall('a')]: threadOf('a', [before]),
    });
    // Both are on their way when the connection breaks. Only the first one arrives.
    await write('ok');
    await write('ok');
    cut();
    await write('new');
    expect(sent()).toHaveLength(2);
    answers[threadCall('a')] = threadOf('a', [before, written('ok')]);
    await connect();
    expect(sent().slice(2)).toEqual([
      ['a', 'ok'],
      ['a', 'new'],
    ]);
    expect(chat().waitingMessages).toHaveLength(2);
  });

  it('wait until the thread has come, so that none arrives twice or before an earlier one', async () => {
    const { answers, write, cut, connect, sent } = await start();
    await write('first');
    cut();
    const thread = later<unknown>();
    answers[threadCall('a')] = thread.wait;
    await connect();
    await write('second');
    expect(sent()).toHaveLength(1);
    thread.answer(threadOf('a', [written('first')]));
    await settled();
    expect(sent().slice(1)).toEqual([['a', 'second']]);
  });

  it('wait behind one that may have arrived, until the thread of their conversation tells', async () => {
    const { answers, dispatch, write, sent } = await start({ [threadCall('b')]: refusal(500) });
    const offer = messages.offer('o1', '12.5')('b', user.id);
    await dispatch(SocketActions.sendChatMessage(offer, 'unclear'));
    await write('about the offer', 'b');
    await write('elsewhere');
    expect(sent()).toEqual([['a', 'elsewhere']]);
    answers[threadCall('b')] = threadOf('b');
    await dispatch(SocketActions.getConversationDetail('b'));
    expect(sent().slice(1)).toEqual([
      ['b', offer.messagePayload.message],
      ['b', 'about the offer'],
    ]);
  });

  it('wait only for the thread of their own conversation, which is asked for less and less often', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const { answers, calls, write, cut, connect, sent } = await start({ [threadCall('b')]: refusal(502) });
    await write('lost', 'b');
    cut();
    await write('later', 'b');
    await write('elsewhere');
    await connect();
    expect(sent().slice(1)).toEqual([['a', 'elsewhere']]);
    await vi.advanceTimersByTimeAsync(3_600_000);
    expect(calls.filter((call) => call === threadCall('b')).length).toBeLessThan(25);
    // A page of a gateway is no word of the service.
    answers[threadCall('b')] = new Response('<html>', { status: 404 });
    await vi.advanceTimersByTimeAsync(600_000);
    answers[threadCall('b')] = threadOf('b');
    await vi.advanceTimersByTimeAsync(600_000);
    expect(sent().slice(2)).toEqual([
      ['b', 'lost'],
      ['b', 'later'],
    ]);
  });

  it('are sent as often as they are lost, but only twice where the service may hold them in other words', async () => {
    const { answers, write, cut, connect, sent } = await start();
    const reconnect = async () => {
      cut();
      await connect();
    };
    await write(' darn ');
    for (let times = 2; times <= 4; times += 1) {
      await reconnect();
      expect(sent()).toEqual(Array(times).fill(['a', 'darn']));
    }
    answers[threadCall('a')] = threadOf('a', [written('****')]);
    for (let times = 0; times < 3; times += 1) await reconnect();
    expect(sent()).toHaveLength(5);
  });

  it('that are said while a conversation opens on a slow line show, though neither its thread nor the connection brings them', async () => {
    const { answers, dispatch, connect, shown } = await start({}, { isConnected: false });
    const [hello, unheard] = [written('Hello'), written('Anybody there?')];
    const slow = later<unknown>();
    answers[threadCall('a')] = slow.wait;
    await dispatch(SocketActions.getConversationDetail('a'));
    await connect();
    answers[threadCall('a')] = threadOf('a', [hello, unheard]);
    slow.answer(threadOf('a', [hello]));
    await settled();
    expect(shown()).toEqual(['Hello', 'Anybody there?']);
  });

  it('outlive the app, and only their author sends them', async () => {
    const first = await start();
    await keepWaiting(first.store as never);
    await first.write('arrived');
    await first.write('lost');
    first.cut();
    await first.write('new');
    const stored = await storageRead<WaitingMessage[]>('waitingMessages');
    const foreign = { ...stored![0], ...messages.text('of somebody else')('a', 'u2') };

    const next = await start(
      { [threadCall('a')]: threadOf('a', [written('arrived')]) },
      { isConnected: false, stored: { waitingMessages: [foreign, ...stored!] } },
    );
    await keepWaiting(next.store as never);
    await next.connect();
    expect(next.sent()).toEqual([
      ['a', 'lost'],
      ['a', 'new'],
    ]);
    await next.dispatch(RootScreenActions.deactivateSignout());
    expect(await storageRead('waitingMessages')).toEqual([]);
  });

  it('are stored even if they were written before the app had read what it stored', async () => {
    const { store, write, cut } = await start();
    cut();
    await write('early');
    await keepWaiting(store as never);
    expect(await storageRead('waitingMessages')).toMatchObject([{ messagePayload: { message: 'early' } }]);
  });

  it.each([
    ['an error record', refusal(404, 'It is gone')],
    ['words of its own', new Response('{"message":"It is gone"}', { status: 403 })],
  ])(
    'for a conversation that the service refuses with %s are given up, and the user is told',
    async (...row) => {
      const { dispatch, write, cut, connect, answers, chat } = await start();
      cut();
      await write('Hello?');
      [, answers[threadCall('a')]] = row;
      await connect();
      await dispatch();
      expect(chat().waitingMessages).toEqual([]);
      expect(flashMessages.all()).toMatchObject([
        { message: 'Your message could not be sent', description: 'It is gone' },
      ]);
    },
  );

  it('that are not relayed show that the other party has blocked the user', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const { answers, write, chat } = await start();
    answers[threadCall('a')] = threadOf('a', [], { blocked_by: 'buyer' });
    await write('Hello?');
    expect(chat().waitingMessages).toHaveLength(1);
    await vi.advanceTimersByTimeAsync(5000);
    await settled();
    expect(chat().waitingMessages).toEqual([]);
    expect(chat().conversationDetail.conversation?.blocked_by).toBe('buyer');
  });

  it('show once, whether they come live, with the thread or both ways', async () => {
    const [known, both, missed, live] = ['known', 'both', 'missed', 'live'].map((text) => written(text));
    const { answers, connect, dispatch, shown } = await start({
      [threadCall('a')]: threadOf('a', [known, both]),
    });
    await dispatch(
      SocketActions.chatMessageArrived('a', both),
      SocketActions.chatMessageArrived('a', live),
      SocketActions.chatMessageArrived('a', live),
      SocketActions.chatMessageArrived('b', written('elsewhere')),
    );
    expect(shown()).toEqual(['known', 'both', 'live']);
    answers[threadCall('a')] = refusal(404);
    await connect();
    expect(shown()).toEqual(['known', 'both', 'live']);
    answers[threadCall('a')] = threadOf('a', [known, both, missed, live]);
    await connect();
    expect(shown()).toEqual(['known', 'both', 'missed', 'live']);
  });

  it('show as often as they were said, also in one moment and without ids', async () => {
    const { answers, connect, dispatch, shown } = await start();
    const ok = { ...written('ok'), _id: undefined };
    await dispatch(SocketActions.chatMessageArrived('a', ok), SocketActions.chatMessageArrived('a', ok));
    expect(shown()).toEqual(['ok', 'ok']);
    answers[threadCall('a')] = threadOf('a', [written('missed'), ok, ok]);
    await connect();
    expect(shown()).toEqual(['missed', 'ok', 'ok']);
  });
});

describe('the answer to an offer', () => {
  const acceptCall = (id: string) => `POST api/Sellers/s1/offers/${id}/accept`;
  const accept = (conversationId: string, offerId: string, offerPrice: number) =>
    SocketActions.acceptOffer({ sellerId: 's1', offerId, offerPrice, conversationId });

  it('goes to the conversation where it was given, whatever is open when the marketplace has taken it', async () => {
    const [slow, quick] = [later(), later()];
    const { dispatch, payloads, chat } = await start({
      [acceptCall('o1')]: slow.wait,
      [acceptCall('o2')]: quick.wait,
      [threadCall('b')]: threadOf('b'),
    });
    await dispatch(accept('a', 'o1', 40), SocketActions.getConversationDetail('b'), accept('b', 'o2', 55));
    quick.answer({});
    await settled();
    slow.answer({});
    await settled();
    const told = payloads().map(({ conversationId, messagePayload: { payload, message } }) => [
      conversationId,
      payload.id,
      /\d+ KWD/.exec(message)?.[0],
    ]);
    expect(told).toEqual([
      ['b', 'o2', '55 KWD'],
      ['a', 'o1', '40 KWD'],
    ]);
    expect(chat()).toMatchObject({ isOfferAccepted: true, offerData: { id: 'o1' }, isLoading: false });
  });

  const offerCall = 'GET api/Sellers/s1/offers/o1';
  it.each<[string, Answer, Answer, boolean]>([
    ['is refused', refusal(422, 'Too late'), { id: 'o1', status: 'active' }, false],
    ['can not be given', () => Promise.reject(new TypeError('offline')), refusal(502), false],
    ['has arrived, though its confirmation got lost', refusal(502), { id: 'o1', status: 'accepted' }, true],
  ])('that %s is told to the one whom it concerns', async (_, answer, offer, isTaken) => {
    const { dispatch, sent, chat } = await start({ [acceptCall('o1')]: answer, [offerCall]: offer });
    await dispatch(accept('a', 'o1', 40));
    expect(chat()).toMatchObject({ isOfferAccepted: isTaken, isLoading: false });
    // The buttons come back only if the offer is still to be answered.
    expect(chat().answeredOffers).toEqual(isTaken ? ['o1'] : []);
    expect(sent()).toHaveLength(isTaken ? 1 : 0);
    expect(flashMessages.all()).toHaveLength(isTaken ? 0 : 1);
  });

  it('is sent again when it was lost, though its seller has gone on and had turned down an offer before', async () => {
    const no = messages.rejected()('a', user.id);
    const { dispatch, cut, connect, payloads } = await start({
      [threadCall('a')]: threadOf('a', [written(no.messagePayload.message, { type: 'offer_rejected' })]),
      'POST api/Sellers/s1/offers/o2/reject': {},
    });
    const answer = { sellerId: 's1', offerId: 'o2', conversationId: 'a', body: { reason: '' } };
    await dispatch(SocketActions.leaveConversation('a'), SocketActions.rejectOffer(answer));
    cut();
    await connect();
    expect(payloads()).toEqual([no, no]);
  });

  it('says nothing when the seller has left', async () => {
    const answer = later();
    const { dispatch, sent, chat } = await start({ [acceptCall('o2')]: answer.wait });
    await dispatch(accept('a', 'o2', 40), RootScreenActions.deactivateSignout());
    answer.answer({});
    await settled();
    expect(sent()).toEqual([]);
    expect(chat().waitingMessages).toEqual([]);
  });
});

describe('an offer', () => {
  it.each([
    ['made', 'offer', 'o2', 'o2'],
    ['answered', 'offer_rejected', undefined, null],
  ])('%s while its conversation loads is newer than what comes then', async (_, type, id, current) => {
    const { dispatch, answers, chat } = await start();
    const thread = later<unknown>();
    answers[threadCall('a')] = thread.wait;
    await dispatch(
      SocketActions.getConversationDetail('a'),
      SocketActions.chatMessageArrived('a', written('', { type, payload: { id } })),
    );
    thread.answer(
      threadOf('a', [written('', { type: 'offer', payload: { id: 'o1' } })], { current_offer: 'o1' }),
    );
    await settled();
    expect(chat().conversationOfferId).toBe(current);
  });

  const offerCall = 'POST api/Users/u1/offers';
  const create = SocketActions.createOffer({
    userId: 'u1',
    data: { price: '12.5', productId: 'p1' },
    conversationId: 'a',
  });

  it('made in a conversation is told there, at the price as it was typed', async () => {
    const { dispatch, bodies, payloads, chat } = await start({ [offerCall]: { id: 'o1', price: 12.5 } });
    await dispatch(create);
    expect(bodies[offerCall]).toEqual({ price: '12.5', productId: 'p1' });
    expect(payloads()[0].messagePayload).toMatchObject({
      type: 'offer',
      message: 'I would like to buy it for 12.5 KWD',
      payload: { id: 'o1', price: '12.5' },
    });
    expect(payloads()[0]).not.toHaveProperty('token');
    expect(chat()).toMatchObject({ isOfferSuccess: true, isCreatingOffer: false });
  });

  it('typed in Arabic digits is sent in those that the marketplace reads', async () => {
    const { dispatch, bodies } = await start({ [offerCall]: { id: 'o1' } });
    const data = { price: '١٢٫٥', productId: 'p1' };
    await dispatch(SocketActions.createOffer({ userId: 'u1', data, conversationId: 'a' }));
    expect(bodies[offerCall]).toMatchObject({ price: '12.5' });
  });

  it.each<[string, Answer, string | null]>([
    ['a refusal', refusal(422, 'Too low'), 'Too low'],
    ['no connection', () => Promise.reject(new TypeError('offline')), null],
    ['an answer without an offer', [], null],
  ])('is over after %s', async (_, answer, createOfferError) => {
    const { dispatch, chat, sent } = await start({ [offerCall]: answer });
    await dispatch(create);
    expect(chat()).toMatchObject({ isCreatingOffer: false, isOfferSuccess: false, createOfferError });
    expect(sent()).toEqual([]);
  });

  it.each([
    ['sheet', true, [SocketActions.resetOfferError()]],
    ['page', false, []],
  ])('whose %s was left before its refusal came is told of by a message', async (_, isThere, meanwhile) => {
    const slow = later<unknown>();
    const { dispatch, chat } = await start({ [offerCall]: slow.wait });
    await dispatch(create);
    await dispatch(...meanwhile);
    front.isThere = isThere;
    slow.answer(refusal(422, 'Too low'));
    await dispatch();
    expect(flashMessages.all()).toMatchObject([{ message: 'Too low' }]);
    expect(chat()).toMatchObject({ isCreatingOffer: false, createOfferError: null });
  });

  const entryCall = 'POST app/v1/conversations/offers/entry';
  const openCall = 'POST app/v1/conversations';
  const direct = SocketActions.getConversation(
    { seller_id: 'u2', buyer_id: 'u1', app_product_id: 'p1', payload: {} },
    { price: '12.5', isDirectMakeOffer: true, app_product_id: 'p1' },
  );
  const entry = written('I would like to buy it for 12.5', {
    type: 'offer',
    payload: { id: 'o1', price: '12.5' },
  });

  it.each([
    ['stands in the conversation', {}, threadOf('b', [entry]), 0],
    ['is sent when the chat service has refused its entry', refusal(500), threadOf('b'), 1],
    ['is not sent twice when only the answer got lost', refusal(502), threadOf('b', [entry]), 0],
    ['is not sent into a blocked conversation', refusal(403), threadOf('b', [], { blocked_by: 'seller' }), 0],
  ])('of a product page %s', async (_, posted, thread, count) => {
    const { dispatch, payloads, chat, bodies } = await start({
      [openCall]: { data: { reference_id: 'b' } },
      [offerCall]: { id: 'o1' },
      [entryCall]: posted,
      [threadCall('b')]: thread,
    });
    await dispatch(direct);
    await dispatch(SocketActions.getConversationDetail('b'));
    expect(bodies[entryCall]).toMatchObject({
      conversationId: 'b',
      messagePayload: { message: 'I would like to buy it for 12.5', type: 'offer' },
    });
    expect(payloads().map(({ messagePayload }) => messagePayload.payload.id)).toEqual(
      Array(count).fill('o1'),
    );
    expect(chat()).toMatchObject({ isDirectOfferSuccess: true, isMakeOfferLoading: false });
    expect(navigate).toHaveBeenCalledExactlyOnceWith('ChatDetailScreen', { conversationId: 'b' });
  });

  it.each([
    ['a conversation', create],
    ['a product page', direct],
  ])('from %s is reported to those outside once it is made', async (_, action) => {
    const { outsideCalls } = globalThis as unknown as { outsideCalls: OutsideCall[] };
    outsideCalls.length = 0;
    const reported = () => outsideCalls.map(({ service, values }) => [service, values[0]]);
    vi.spyOn(adjustEvent, 'offer_created', 'get').mockReturnValue('token of the event');
    const { dispatch, answers } = await start({
      [openCall]: { data: { reference_id: 'a' } },
      [entryCall]: {},
      [offerCall]: refusal(422, 'Too low'),
    });
    await dispatch(action);
    expect(reported()).toEqual([]);
    answers[offerCall] = { id: 'o1', price: 12.5 };
    await dispatch(action);
    expect(reported()).toEqual([
      ['attribution', 'token of the event'],
      ['marketing', 'Make Offer'],
    ]);
    expect(outsideCalls[1].values[1]).toMatchObject({ 'Offer ID': 'o1', 'Offered Price': '12.500' });
  });

  it('that is refused leaves its page open, and so does a conversation that comes too late', async () => {
    const { dispatch, chat, answers } = await start({
      [openCall]: { data: { reference_id: 'b' } },
      [offerCall]: refusal(422, 'Too low'),
    });
    await dispatch(direct);
    expect(chat()).toMatchObject({ createOfferError: 'Too low', isMakeOfferLoading: false });
    answers[offerCall] = { id: 'o1' };
    answers[entryCall] = {};
    front.isThere = false;
    await dispatch(direct);
    expect(chat()).toMatchObject({ isDirectOfferSuccess: true, isMakeOfferLoading: false });
    expect(navigate).not.toHaveBeenCalled();
    expect(flashMessages.all()).toMatchObject([{ message: 'you_have_an_approved_offer' }]);
  });
});

it.each<[string, number, string[]]>([
  ['marks', 2, ['PUT app/v1/read/conversations']],
  ['does not mark', 0, []],
])(
  '%s a conversation with %i unread messages as read when it shows, wherever it was opened',
  async (...row) => {
    const [, seller_unread_count, marks] = row;
    const { calls, bodies } = await start({ [threadCall('a')]: threadOf('a', [], { seller_unread_count }) });
    expect(calls.filter((call) => call.startsWith('PUT'))).toEqual(marks);
    if (marks[0]) expect(bodies[marks[0]]).toEqual({ reference_id: 'a', userType: 'selling' });
  },
);

describe('the list of conversations', () => {
  const listCall = 'GET app/v1/buyers/u1/conversations';
  const countCall = 'GET app/v1/conversations/u1/unread-messages';
  const counts = { buyingConversationCount: 1, sellingConversationCount: 0 };
  it.each<[string, Record<string, Answer>, object]>([
    [
      'comes with its counts',
      { [listCall]: { data: { conversations: [{ _id: '1' }, null] } }, [countCall]: { data: counts } },
      { conversations: [{ _id: '1' }], conversationCount: counts },
    ],
    [
      'comes without counts that fail',
      { [listCall]: { data: { conversations: [] } } },
      { conversations: [], conversationCount: {} },
    ],
    ['says that the account is suspended', { [listCall]: refusal(403) }, { isChatBlocked: true }],
    [
      'says that it has failed',
      { [listCall]: refusal(500) },
      { hasChatListFailed: true, isChatBlocked: false },
    ],
  ])('%s', async (_, answers, outcome) => {
    const { dispatch, chat } = await start(answers);
    await dispatch(SocketActions.requestConversationList({ userId: 'u1', type: 'buying' }));
    expect(chat()).toMatchObject({ chatListLoading: false, ...outcome });
  });

  it('stays while it is asked for again, and when that fails', async () => {
    const old = [{ _id: 'a' }, { _id: 'b' }] as Conversation[];
    const answers = [later(), later()];
    const { dispatch, chat } = await start({
      [listCall]: () => answers[0].wait(),
      'PUT app/v1/conversations/a': {},
    });
    const renew = SocketActions.requestConversationList({ userId: 'u1', type: 'buying' }, true);
    const shown = { chatListLoading: false, hasChatListFailed: false };
    await dispatch(SocketActions.setConversationList(old));
    await dispatch(renew);
    expect(chat()).toMatchObject({ ...shown, conversations: old });
    answers.shift()!.answer(refusal(500));
    await settled();
    expect(chat()).toMatchObject({ ...shown, conversations: old });

    await dispatch(renew);
    await dispatch(SocketActions.deleteConversation('a', 'buyer'));
    answers[0].answer({ data: { conversations: [{ _id: 'c' }, ...old] } });
    await settled();
    // The answer was written before the deletion.
    expect(chat()).toMatchObject({ ...shown, conversations: [{ _id: 'c' }, { _id: 'b' }] });

    // Nor does an empty list make room for a spinner.
    answers.push(later());
    answers.shift();
    await dispatch(SocketActions.setConversationList([]));
    await dispatch(renew);
    expect(chat()).toMatchObject({ ...shown, conversations: [] });
    answers[0].answer(refusal(500));
    await settled();
    expect(chat()).toMatchObject({ ...shown, conversations: [] });
  });

  it('has a conversation back that could not be deleted, though it was asked for again meanwhile', async () => {
    const deletion = later();
    const { dispatch, chat } = await start({
      [listCall]: refusal(503),
      'PUT app/v1/conversations/a': deletion.wait,
    });
    const list = [{ _id: 'a' }, { _id: 'b' }] as Conversation[];
    await dispatch(SocketActions.setConversationList(list));
    await dispatch(SocketActions.deleteConversation('a', 'buyer'));
    await dispatch(SocketActions.requestConversationList({ userId: 'u1', type: 'buying' }, true));
    expect(chat().conversations).toEqual([{ _id: 'b' }]);
    deletion.answer(refusal(503));
    await settled();
    expect(chat().conversations).toEqual(list);
  });
});

const photo = { name: '1.JPG', data: '', mime: 'image/jpeg', userId: 'u1', conversationId: 'a' };
const toOther = { id: 'u1', fk: 'u2', conversationId: 'a' };
const withSeller = { seller_id: 'u2', buyer_id: 'u1', app_product_id: 'p1', payload: {} };
it.each([
  ['photo', SocketActions.sendConversationMedia(photo), 'POST app/v1/conversations/medias'],
  ['block', SocketActions.requestBlockUser(toOther), 'POST api/Users/u1/block/u2'],
  ['way into a chat', SocketActions.getConversation(withSeller), 'POST app/v1/conversations'],
])('tells of a %s that is refused', async (_, action, call) => {
  const { dispatch, chat } = await start({ [call]: refusal(422, 'Not now') });
  await dispatch(action);
  expect(flashMessages.all()).toMatchObject([{ message: 'Not now' }]);
  expect(chat()).toMatchObject({ isSendingMedia: false, isMakeOfferLoading: false });
});

it('says that a photo may have arrived whose answer got lost', async () => {
  const { dispatch } = await start({ 'POST app/v1/conversations/medias': refusal(504) });
  await dispatch(SocketActions.sendConversationMedia(photo));
  expect(flashMessages.all()).toMatchObject([{ message: 'media_unconfirmed' }]);
});

it('goes on showing that media is sent until the last of it has arrived', async () => {
  const [slow, quick] = [later(), later()];
  const waits = [slow.wait, quick.wait];
  const { dispatch, chat } = await start({ 'POST app/v1/conversations/medias': () => waits.shift()!() });
  await dispatch(SocketActions.sendConversationMedia(photo), SocketActions.sendConversationMedia(photo));
  quick.answer({});
  await settled();
  expect(chat().isSendingMedia).toBe(true);
  slow.answer({});
  await settled();
  expect(chat().isSendingMedia).toBe(false);
});

it('brings a conversation back that could not be deleted, to its place', async () => {
  const { dispatch, chat } = await start({
    'PUT app/v1/conversations/1': refusal(500),
    'PUT app/v1/conversations/2': {},
  });
  const list = ['0', '1', '2', '3'].map((_id) => ({ _id }) as Conversation);
  await dispatch(SocketActions.setConversationList(list));
  await dispatch(
    SocketActions.deleteConversation('1', 'buyer'),
    SocketActions.deleteConversation('2', 'buyer'),
  );
  expect(chat().conversations.map(({ _id }) => _id)).toEqual(['0', '1', '3']);
  expect(flashMessages.all()).toHaveLength(1);
});

it.each([
  ['offers to ask again for what did not come', refusal(500), true],
  ['but not for what there no longer is', refusal(404), false],
])('%s', async (_, answer, hasFailed) => {
  const { dispatch, chat } = await start({ [threadCall('a')]: answer, 'GET api/Products/p1': answer });
  await dispatch(SocketActions.chatProductDetailRequest('p1'));
  expect(chat()).toMatchObject({
    chatThreadLoading: false,
    isLoading: false,
    hasThreadFailed: hasFailed,
    hasProductFailed: hasFailed,
  });
});

it('asks once more for an offer that did not come', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const offerCall = 'GET api/Users/u1/offers/o1';
  const { dispatch, answers, chat } = await start({ [offerCall]: refusal(502) });
  await dispatch(SocketActions.requestOfferDetail({ isSeller: false, userId: 'u1', offerId: 'o1' }));
  expect(chat().offersDetail).toEqual({});
  answers[offerCall] = { id: 'o1' };
  await vi.advanceTimersByTimeAsync(3000);
  await settled();
  expect(chat().offersDetail).toEqual({ o1: { id: 'o1' } });
});

it("goes on asking for a conversation's own offer, also for the card that has given up", async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const offerCall = 'GET api/Users/u1/offers/o1';
  const { store, dispatch, answers, chat, read } = await start({ [offerCall]: refusal(502) });
  store.injectReducer('chatDetail', chatDetailReducer);
  await dispatch(
    SocketActions.setOffersDetail({ o1: null }),
    ChatDetailActions.getOfferDetail(false, 'u1', 'o1'),
  );
  await vi.advanceTimersByTimeAsync(30_000);
  answers[offerCall] = { id: 'o1' };
  await vi.advanceTimersByTimeAsync(30_000);
  await settled();
  expect(read(selectOfferDetailData())).toEqual({ id: 'o1' });
  expect(chat().offersDetail).toEqual({ o1: { id: 'o1' } });
});

it('shows a block without a spinner, and asks for every offer of a thread', async () => {
  const { dispatch, answers, chat } = await start({
    'POST api/Users/u1/block/u2': {},
    'GET api/Sellers/s1/offers/o1': { id: 'o1', price: 1 },
    'GET api/Sellers/s1/offers/o2': refusal(404),
  });
  const offer = (offerId: string) =>
    SocketActions.requestOfferDetail({ isSeller: true, userId: 's1', offerId });
  await dispatch(offer('o1'), offer('o2'));
  expect(chat().offersDetail).toEqual({ o1: { id: 'o1', price: 1 }, o2: null });
  answers[threadCall('a')] = threadOf('a', [], { blocked_by: 'seller' });
  await dispatch(SocketActions.requestBlockUser({ id: 'u1', fk: 'u2', conversationId: 'a' }));
  expect(chat()).toMatchObject({
    chatThreadLoading: false,
    conversationDetail: { conversation: { blocked_by: 'seller' } },
  });
});
