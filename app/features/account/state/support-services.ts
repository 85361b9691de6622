import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type {
  GuestEnquiryRequest,
  Id,
  NewTicketRequest,
  OrderRecord,
  SupportTicket,
  SupportTopic,
  TicketNote,
} from '#/core/records';
import { languageQuery } from '#/core/services/list-query';
import { mediaForm } from '#/platform/media-form';

/** What users and guests ask the support staff. */

export const requestTicketsList = (userId: Id) =>
  api.get<SupportTicket[]>(path`api/Users/${userId}/tickets`, {
    filter: JSON.stringify({ order: 'modifiedOn DESC' }),
  });

export const requestCustomerSupportList = () =>
  api.get<SupportTopic[]>('api/Settings/customer-support-topics', languageQuery());

/** Everything that the user has bought, whatever became of it. */
export const requestOrderList = (userId: Id) => api.get<OrderRecord[]>(path`api/Users/${userId}/orders`);

export const createContactUsTicket = ({
  id,
  title,
  description,
  supportTopicId,
  orderId,
  attachments = [],
}: NewTicketRequest) =>
  api.post<SupportTicket>(path`api/Users/${id}/tickets`, mediaForm(attachments), {
    query: { title, description, supportTopicId, orderId },
  });

export const requestTicketsDetail = (userId: Id, ticketId: Id) =>
  api.get<SupportTicket>(path`api/Users/${userId}/tickets/${ticketId}`);

/** The newest note comes first. */
export const requestSupportNotes = (userId: Id, ticketId: Id) =>
  api.get<TicketNote[]>(path`api/Users/${userId}/tickets/${ticketId}/notes`);

export const requestSendUserReply = (userId: Id, ticketId: Id, message: string) =>
  api.post<TicketNote>(path`api/Users/${userId}/tickets/${ticketId}/reply`, undefined, {
    query: { message },
  });

export const guestUserEnquery = ({
  email,
  name,
  message,
  mobileNumber,
  supportTopic,
  attachments,
}: GuestEnquiryRequest) =>
  api.post('api/Users/enquiry', mediaForm(attachments), {
    query: { email, name, message, mobileNumber, supportTopicId: supportTopic },
  });
