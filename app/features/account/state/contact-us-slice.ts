import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { OrderRecord, SupportTicket, SupportTopic } from '#/core/records';

/** The user's tickets, and what a new one can be about. */
export interface ContactUsState {
  /** The one that changed last comes first. */
  tickets: SupportTicket[];
  isLoading: boolean;
  /** The last load brought nothing; the lists hold what came before. */
  hasFailed: boolean;
  errorMessage: string | null;
  topics: SupportTopic[];
  orders: OrderRecord[];
}

export const initialState: ContactUsState = {
  tickets: [],
  isLoading: false,
  hasFailed: false,
  errorMessage: null,
  topics: [],
  orders: [],
};

export const { Creators: ContactUsActions, Types: ContactUsTypes } = createActions({
  contactUsStartup: () => ({}),
  contactUsStartupSuccess: (tickets: SupportTicket[], topics: SupportTopic[], orders: OrderRecord[]) => ({
    tickets,
    topics,
    orders,
  }),
  requestTicketsFail: (errorMessage?: string) => ({ errorMessage }),
  newTicketAdded: (newTicket: SupportTicket) => ({ newTicket }),
});

export const contactUsReducer = createReducer(initialState, ContactUsActions, {
  contactUsStartup: () => ({ isLoading: true, hasFailed: false }),
  contactUsStartupSuccess: (_, { tickets, topics, orders }) => ({
    tickets,
    topics,
    orders,
    isLoading: false,
  }),
  requestTicketsFail: (_, { errorMessage }) => ({
    isLoading: false,
    hasFailed: true,
    errorMessage: errorMessage ?? null,
  }),
  newTicketAdded: ({ tickets }, { newTicket }) => ({ tickets: [newTicket, ...tickets] }),
});
