import type { DateText, Id, Named, PickedMedia } from './common';

/** What a user has asked the support staff. */
export interface SupportTicket {
  id: Id;
  ticketNo: string | number;
  title: string;
  description: string;
  /** "open" while the staff handle it, "closed" once it is resolved. The app knows no others. */
  status: string;
  modifiedOn: DateText;
  /** The addresses of the pictures that came with it. */
  attachments?: string[];
}

/** One message of the talk about a ticket. */
export interface TicketNote {
  id: Id;
  note: string;
  createdOn: DateText;
  /** "customer" for the user's own; whatever else comes from the staff. */
  type: string;
  userId?: Id;
}

export type SupportTopic = Named;

export interface NewTicketRequest {
  /** The signed-in user's. */
  id: Id;
  title: string;
  description: string;
  supportTopicId: Id;
  orderId?: Id;
  attachments?: PickedMedia[];
}

/** What a visitor asks who isn't signed in. */
export interface GuestEnquiryRequest {
  email: string;
  name: string;
  message: string;
  /** Without the dial code. */
  mobileNumber: string;
  /** The topic's id. */
  supportTopic: Id;
  attachments: PickedMedia[];
}
