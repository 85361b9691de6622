import { beforeEach, describe, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { navigate } from '#/core/navigation/navigation-service';
import type { OrderRecord, PickedMedia } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { contactUsDetailStateSelector } from './contact-us-detail-selectors';
import { ContactUsDetailActions, contactUsDetailReducer } from './contact-us-detail-slice';
import { contactUsRootSelector } from './contact-us-selectors';
import { ContactUsActions, contactUsReducer } from './contact-us-slice';
import { guestContactUsStateSelector } from './guest-contact-us-selectors';
import { GuestContactUsActions, guestContactUsReducer } from './guest-contact-us-slice';
import { newContactUsTicketStateSelector } from './new-contact-us-ticket-selectors';
import { ContactUsRequestActions, newContactUsTicketReducer } from './new-contact-us-ticket-slice';

/** The screens that lie open, the front one last. */
const open = vi.hoisted((): string[] => []);
vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn((name: string) => {
    const below = open.indexOf(name);
    open.splice(below < 0 ? open.length : below, Infinity, name);
  }),
  navigateBack: vi.fn(() => open.pop()),
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ name: open.at(-1), key: open.at(-1) }),
    getRootState: () => undefined,
  },
}));

const tickets = 'GET api/Users/u1/tickets';
const topics = 'GET api/Settings/customer-support-topics';
const orders = 'GET api/Users/u1/orders';
const flashes = () => flashMessages.all().map(({ type, message }) => ({ type, message }));

async function start(answers: Record<string, Answer> = {}) {
  const app = await startApp({
    user: { id: 'u1' },
    answers,
    slices: {
      contactUs: contactUsReducer,
      contactUsDetail: contactUsDetailReducer,
      newContactUsTicket: newContactUsTicketReducer,
      guestContactUs: guestContactUsReducer,
    },
  });
  return {
    ...app,
    list: () => app.read(contactUsRootSelector),
    detail: () => app.read(contactUsDetailStateSelector),
    form: () => app.read(newContactUsTicketStateSelector),
  };
}

beforeEach(() => {
  open.splice(0, Infinity, 'MyAccount', 'ContactUs', 'NewContactUsRequest');
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

describe('the list of tickets', () => {
  const all = { [tickets]: [{ id: 't1' }], [topics]: [{ id: 'a' }], [orders]: [{ id: 'o1' }] };

  it.each([tickets, topics, orders])('keeps what it held when there is no answer to %s', async (refused) => {
    const { dispatch, list, answers } = await start({ ...all });
    await dispatch(ContactUsActions.contactUsStartup());
    const held = { tickets: [{ id: 't1' }], topics: [{ id: 'a' }], orders: [{ id: 'o1' }], isLoading: false };
    expect(list()).toMatchObject({ ...held, hasFailed: false });

    answers[tickets] = [];
    answers[refused] = refusal(500, 'Not now');
    await dispatch(ContactUsActions.contactUsStartup());
    expect(list()).toMatchObject({ ...held, hasFailed: true, errorMessage: 'Not now' });
  });
});

describe('a new ticket', () => {
  const creation = 'POST api/Users/u1/tickets';
  const order = { id: 'o1' } as OrderRecord;
  const picture: PickedMedia = { uri: 'data:image/jpeg;base64,AA', type: 'image/jpeg', name: 'lamp.jpg' };
  const submit = (more = {}) =>
    ContactUsRequestActions.submitContactUsRequest({
      id: 'u1',
      title: 'A & B = #1?',
      description: 'two\nlines',
      supportTopicId: 'a',
      ...more,
    });

  it.each([
    ['alone', {}, {}, 0],
    ['with an order and a picture', { orderId: 'o1', attachments: [picture] }, { orderId: 'o1' }, 1],
  ])('goes out %s, and stands first in the list', async (_, more, sent, files) => {
    const asked: object[] = [];
    const { dispatch, list, form, bodies } = await start({
      [creation]: ({ query }: { query: URLSearchParams }) => {
        asked.push(Object.fromEntries(query));
        return { id: 'new' };
      },
    });
    await dispatch(
      ContactUsActions.newTicketAdded({ id: 'old' } as never),
      ContactUsRequestActions.setSelectedOrder(order),
      submit(more),
    );
    expect(asked).toEqual([
      { title: 'A & B = #1?', description: 'two\nlines', supportTopicId: 'a', ...sent },
    ]);
    expect((bodies[creation] as FormData).getAll('file')).toHaveLength(files);
    expect(list().tickets.map(({ id }) => id)).toEqual(['new', 'old']);
    expect(form()).toMatchObject({ isLoading: false, selectedOrder: null });
    expect(open).toEqual(['MyAccount', 'ContactUs']);
  });

  it('leaves no form behind that an order had opened', async () => {
    open.splice(0, Infinity, 'MyAccount', 'OrderDetail', 'NewContactUsRequest');
    const { dispatch } = await start({ [creation]: { id: 'new' } });
    await dispatch(submit());
    expect(open).toEqual(['MyAccount', 'OrderDetail', 'ContactUs']);
  });

  it('moves nobody who has left the form, and tells them of a refusal', async () => {
    const answer = later<object>();
    const { dispatch, answers } = await start({ [creation]: answer.wait });
    await dispatch(submit());
    open.splice(1, Infinity, 'Favourite');
    answer.answer({ id: 'new' });
    await settled();
    expect(open).toEqual(['MyAccount', 'Favourite']);
    expect(flashes()).toEqual([{ type: 'success', message: 'ticket_sent' }]);

    open.push('NewContactUsRequest');
    const late = later<Response>();
    answers[creation] = late.wait;
    await dispatch(submit());
    open.pop();
    late.answer(refusal(422, 'Too long'));
    await settled();
    expect(flashMessages.all().at(-1)).toMatchObject({ type: 'danger', description: 'Too long' });
  });

  it.each<[string, Answer]>([
    ['its answer got lost', () => Promise.reject(new TypeError('offline'))],
    ['the server broke down, whatever its words', refusal(500, 'Try again')],
  ])('may have arrived though %s, which the user is told', async (_, answer) => {
    const { dispatch, form, calls } = await start({ [creation]: answer, [tickets]: [] });
    await dispatch(submit());
    expect(flashes()).toEqual([{ type: 'warning', message: 'ticket_unconfirmed' }]);
    expect(form()).toMatchObject({ isLoading: false, apiErrorMessage: null });
    expect(calls).toContain(tickets);
    expect(open.at(-1)).toBe('NewContactUsRequest');
  });

  it('keeps its order when it is refused, and says why', async () => {
    const { dispatch, form, answers } = await start({ [creation]: refusal(422, 'Too long') });
    await dispatch(ContactUsRequestActions.setSelectedOrder(order), submit());
    expect(form()).toMatchObject({ apiErrorMessage: 'Too long', isLoading: false, selectedOrder: order });
    expect(open.at(-1)).toBe('NewContactUsRequest');

    answers[creation] = { id: 'new' };
    vi.mocked(navigate).mockImplementationOnce(() => {
      throw new Error('No such screen');
    });
    await dispatch(submit());
    expect(form()).toMatchObject({ apiErrorMessage: 'No such screen', isLoading: false });
  });
});

describe('the talk about a ticket', () => {
  const { requestTicketDetail, requestSupportNotes, sendUserReply, contactUsDetailReset } =
    ContactUsDetailActions;
  const notes = 'GET api/Users/u1/tickets/t1/notes';
  const reply = 'POST api/Users/u1/tickets/t1/reply';
  const message = ({ query }: { query: URLSearchParams }) => query.get('message');

  it('shows two quick replies at once, and sends both in their order', async () => {
    const first = later<object>();
    const sent: (string | null)[] = [];
    const { dispatch, detail } = await start({
      [notes]: [{ id: 'n0' }],
      [reply]: (request: { query: URLSearchParams }) => {
        sent.push(message(request));
        return sent.length === 1 ? first.wait() : { id: 'n2' };
      },
    });
    await dispatch(requestSupportNotes('t1'));
    await dispatch(sendUserReply('t1', 'one'), sendUserReply('t1', 'two'));
    expect(detail().unsentReplies.map(({ note }) => note)).toEqual(['two', 'one']);
    expect(sent).toEqual(['one']);

    first.answer({ id: 'n1' });
    await settled();
    expect(sent).toEqual(['one', 'two']);
    expect(detail().supportNotes.map(({ id }) => id)).toEqual(['n2', 'n1', 'n0']);
    expect(detail().unsentReplies).toEqual([]);
  });

  it('marks a reply that did not arrive, and sends it again', async () => {
    const { dispatch, detail, answers } = await start({ [reply]: refusal(500) });
    await dispatch(sendUserReply('t1', 'one'));
    answers[reply] = { id: 'n2' };
    await dispatch(sendUserReply('t1', 'two'));
    const [failed, ...others] = detail().unsentReplies;
    expect(failed).toMatchObject({ note: 'one', hasFailed: true });
    expect(others).toEqual([]);

    answers[reply] = (request: { query: URLSearchParams }) => ({ id: `again ${message(request)}` });
    await dispatch(sendUserReply('t1', failed.note, failed.id));
    expect(detail().unsentReplies).toEqual([]);
    expect(detail().supportNotes.map(({ id }) => id)).toEqual(['again one', 'n2']);
  });

  it('keeps the answers for one ticket out of the next', async () => {
    const late = [later<object>(), later<object>(), later<object>()];
    const { dispatch, detail } = await start({
      'GET api/Users/u1/tickets/t1': late[0].wait,
      [notes]: late[1].wait,
      [reply]: late[2].wait,
      'GET api/Users/u1/tickets/t2': { id: 't2' },
      'GET api/Users/u1/tickets/t2/notes': [{ id: 'of t2' }],
    });
    await dispatch(requestTicketDetail('t1'), requestSupportNotes('t1'), sendUserReply('t1', 'one'));
    await dispatch(contactUsDetailReset(), requestTicketDetail('t2'), requestSupportNotes('t2'));
    late[0].answer({ id: 't1' });
    late[1].answer([{ id: 'n0' }]);
    late[2].answer({ id: 'n1' });
    await settled();
    expect(detail()).toMatchObject({
      ticket: { id: 't2' },
      supportNotes: [{ id: 'of t2' }],
      isLoading: false,
    });
    expect(flashes()).toEqual([]);
  });

  it('tells whoever has left the ticket that a reply did not arrive', async () => {
    const late = later<Response>();
    const { dispatch } = await start({ [reply]: late.wait });
    await dispatch(sendUserReply('t1', 'one'));
    await dispatch(contactUsDetailReset());
    late.answer(refusal(500));
    await settled();
    expect(flashes()).toEqual([{ type: 'danger', message: 'reply_not_sent' }]);
  });

  it('goes with the user', async () => {
    const late = later<object>();
    const { dispatch, detail, calls } = await start({ [notes]: [{ id: 'n0' }], [reply]: late.wait });
    await dispatch(requestSupportNotes('t1'));
    await dispatch(sendUserReply('t1', 'one'), sendUserReply('t1', 'two'));
    await dispatch(RootScreenActions.deactivateSignout());
    late.answer({ id: 'n1' });
    await settled();
    expect(detail()).toMatchObject({ supportNotes: [], unsentReplies: [] });
    expect(calls.filter((call) => call === reply)).toHaveLength(1);
    expect(flashes()).toEqual([]);
  });
});

it.each([
  ['sent', {}, 'success', 'we will get back to you shortly', ['MyAccount']],
  [
    'refused',
    refusal(500),
    'danger',
    'an error has occured please try again later',
    ['MyAccount', 'GuestContactUs'],
  ],
])("a guest's enquiry is %s", async (_, answer, type, text, screens) => {
  open.splice(0, Infinity, 'MyAccount', 'GuestContactUs');
  const { dispatch, read, bodies } = await start({ 'POST api/Users/enquiry': answer });
  const enquiry = {
    email: 'sara@example.com',
    name: 'Sara',
    message: 'Hello',
    mobileNumber: '51234567',
    supportTopic: 'a',
    attachments: [],
  };
  await dispatch(GuestContactUsActions.guestEnquiryRequest(enquiry));
  expect(bodies['POST api/Users/enquiry']).toBeInstanceOf(FormData);
  expect(flashes()).toEqual([{ type, message: text }]);
  expect(open).toEqual(screens);
  expect(read(guestContactUsStateSelector)).toEqual({ isLoading: false });
});
