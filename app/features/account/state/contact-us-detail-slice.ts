import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { DateText, Id, SupportTicket, TicketNote } from '#/core/records';

/** A reply of the user that the server has not confirmed, or has not got. */
export interface UnsentReply {
  id: Id;
  note: string;
  createdOn: DateText;
  hasFailed: boolean;
}

/** The ticket on screen, and the talk about it. */
export interface ContactUsDetailState {
  ticket: SupportTicket | null;
  isLoading: boolean;
  /** The ticket or its notes did not come. */
  hasFailed: boolean;
  /** The newest first, as are the replies. */
  supportNotes: TicketNote[];
  unsentReplies: UnsentReply[];
}

export const initialState: ContactUsDetailState = {
  ticket: null,
  isLoading: false,
  hasFailed: false,
  supportNotes: [],
  unsentReplies: [],
};

let replies = 0;

export const { Creators: ContactUsDetailActions, Types: ContactUsDetailTypes } = createActions({
  requestTicketDetail: (ticketId: Id) => ({ ticketId }),
  setTicketsDetail: (data: SupportTicket) => ({ data }),
  contactUsDetailRequestFail: () => ({}),
  contactUsDetailReset: () => ({}),
  requestSupportNotes: (ticketId: Id) => ({ ticketId }),
  setSupportNotes: (data: TicketNote[]) => ({ data }),
  getSupportNotesReqFail: () => ({}),
  /** `replyId` names a reply that failed before and goes out again. */
  sendUserReply: (ticketId: Id, message: string, replyId: Id = `reply ${++replies}`) => ({
    ticketId,
    message,
    replyId,
    createdOn: new Date().toISOString(),
  }),
  /** The server's copy takes the place of the reply that was shown until then. */
  setUserReply: (data: TicketNote, replyId?: Id) => ({ data, replyId }),
  getUserReplyFail: (replyId?: Id) => ({ replyId }),
});

const without = (list: UnsentReply[], replyId?: Id) => list.filter(({ id }) => id !== replyId);

export const contactUsDetailReducer = createReducer(initialState, ContactUsDetailActions, {
  requestTicketDetail: () => ({ isLoading: true, hasFailed: false }),
  setTicketsDetail: (_, { data }) => ({ ticket: data, isLoading: false }),
  contactUsDetailRequestFail: () => ({ isLoading: false, hasFailed: true }),
  contactUsDetailReset: () => initialState,
  setSupportNotes: (_, { data }) => ({ supportNotes: data }),
  getSupportNotesReqFail: () => ({ hasFailed: true }),
  sendUserReply: ({ unsentReplies }, { replyId, message, createdOn }) => ({
    unsentReplies: [
      { id: replyId, note: message, createdOn, hasFailed: false },
      ...without(unsentReplies, replyId),
    ],
  }),
  setUserReply: ({ supportNotes, unsentReplies }, { data, replyId }) => ({
    supportNotes: [data, ...supportNotes],
    unsentReplies: without(unsentReplies, replyId),
  }),
  getUserReplyFail: ({ unsentReplies }, { replyId }) => ({
    unsentReplies: unsentReplies.map((reply) =>
      reply.id === replyId ? { ...reply, hasFailed: true } : reply,
    ),
  }),
});
