import type { Localised, SupportTicket, TicketNote } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { newId } from './marketplace';
import { keepUpload } from './media-routes';
import { named } from './records';
import { unprocessable } from './refusals';
import { addNote, attend, supportTopics, type Note, type Ticket } from './support';

const ownTickets = (call: Call) => {
  const account = call.owner();
  return call.market.tickets.filter((ticket) => ticket.account === account);
};
const ownTicket = (call: Call) => find(ownTickets(call), call.path.ticketId);

/** Most of these calls carry no language: the texts come in the one that the account last asked in. */
const inWordsOf = ({ account }: Ticket, words: Localised | string) =>
  typeof words === 'string' ? words : (words[account.language] ?? '');

const ticketRecord = (ticket: Ticket): SupportTicket => ({
  id: ticket.id,
  ticketNo: ticket.ticketNo,
  title: inWordsOf(ticket, ticket.title),
  description: inWordsOf(ticket, ticket.description),
  status: ticket.status,
  modifiedOn: ticket.modifiedOn,
  attachments: ticket.attachments,
});
const noteRecord = (ticket: Ticket, { id, note, createdOn, type }: Note): TicketNote => ({
  id,
  note: inWordsOf(ticket, note),
  createdOn,
  type,
  userId: type === 'customer' ? ticket.account.id : undefined,
});

/** The pictures of a form that can have none. */
const pictures = async (call: Call) => (await call.files()).map((file) => keepUpload(call.market, file));

export const supportRoutes: Routes = {
  'GET api/Settings/customer-support-topics': (call) => supportTopics.map((topic) => named(call, topic)),

  'GET api/Users/:userId/tickets': (call) =>
    ownTickets(call)
      .sort((a, b) => b.modifiedOn.localeCompare(a.modifiedOn))
      .map(ticketRecord),

  'POST api/Users/:userId/tickets': async (call) => {
    const account = call.owner();
    find(supportTopics, call.requiredQuery('supportTopicId'));
    const orderId = call.query('orderId');
    if (orderId) {
      const bought = call.market.orders.filter(({ buyer }) => buyer === account);
      find(bought, orderId);
    }
    const ticket: Ticket = {
      id: newId(),
      ticketNo: 2042 + call.market.tickets.length,
      account,
      title: call.requiredQuery('title'),
      description: call.requiredQuery('description'),
      status: 'open',
      modifiedOn: new Date().toISOString(),
      attachments: await pictures(call),
      notes: [],
    };
    call.market.tickets.push(ticket);
    return ticketRecord(ticket);
  },

  'GET api/Users/:userId/tickets/:ticketId': (call) => {
    const ticket = ownTicket(call);
    attend(ticket);
    return ticketRecord(ticket);
  },
  'GET api/Users/:userId/tickets/:ticketId/notes': (call) => {
    const ticket = ownTicket(call);
    attend(ticket);
    return ticket.notes.map((note) => noteRecord(ticket, note));
  },
  'POST api/Users/:userId/tickets/:ticketId/reply': (call) => {
    const ticket = ownTicket(call);
    if (ticket.status === 'closed') {
      throw unprocessable('This request is closed.', 'هذا الطلب مغلق.');
    }
    return noteRecord(ticket, addNote(ticket, 'customer', call.requiredQuery('message')));
  },

  'POST api/Users/enquiry': async (call) => {
    const name = call.requiredQuery('name');
    const email = call.requiredQuery('email');
    call.requiredQuery('mobileNumber');
    find(supportTopics, call.requiredQuery('supportTopicId'));
    const message = call.requiredQuery('message');
    await call.files();
    call.market.print(`  ${name} (${email}) asks: ${message}`);
  },

  /** Whoever logs in again within a month keeps the account. One that a sign-in provider opened has no password to ask for. */
  'POST api/Users/:userId/request-account-deletion': (call) => {
    const account = call.owner();
    call.text('reason');
    if (call.body.password !== (account.password ?? '')) {
      throw unprocessable('This is not your current password.', 'كلمة المرور الحالية غير صحيحة.');
    }
    for (const [token, holder] of call.market.sessions) {
      if (holder === account) call.market.sessions.delete(token);
    }
    account.isClosing = true;
  },
};
