import {
  call,
  endedBy,
  on,
  ownWatcher,
  put,
  select,
  uncancelled,
  watcher,
  type Workflow,
} from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { flashFailure, flashUnconfirmed, takeBackUnconfirmed } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { listAnswer, mayHaveArrived, recordAnswer, recordWith, serverMessage } from '#/core/http/response';
import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import { sendingScreen } from '#/core/navigation/sending-place';
import { oneAfterAnother } from '#/core/one-after-another';
import type { Id } from '#/core/records';
import { sendingForm } from '#/core/sending-form';
import { ownCall } from '#/core/session/own-call';
import { contactUsRootSelector as ticketOnScreen } from './contact-us-detail-selectors';
import { ContactUsDetailActions } from './contact-us-detail-slice';
import { ContactUsActions } from './contact-us-slice';
import { GuestContactUsActions } from './guest-contact-us-slice';
import { ContactUsRequestActions } from './new-contact-us-ticket-slice';
import {
  createContactUsTicket,
  guestUserEnquery,
  requestCustomerSupportList,
  requestOrderList,
  requestSendUserReply,
  requestSupportNotes,
  requestTicketsDetail,
  requestTicketsList,
} from './support-services';

type Of<Creator extends (...args: never[]) => unknown> = ReturnType<Creator>;

function* contactUsRequestSaga(): Workflow {
  const tickets = listAnswer(yield* ownCall(requestTicketsList));
  const topics = listAnswer(yield* call(requestCustomerSupportList));
  const orders = listAnswer(yield* ownCall(requestOrderList));
  if (tickets.ok && topics.ok && orders.ok) {
    yield* put(ContactUsActions.contactUsStartupSuccess(tickets.data, topics.data, orders.data));
    return;
  }
  const refused = [tickets, topics, orders].find(({ ok }) => !ok);
  yield* put(ContactUsActions.requestTicketsFail(refused && serverMessage(refused)));
}

/** The list lies below the form, unless an order has opened the form. A ticket that is sent needs no form to go back to. */
function showTicket(newTicket: Id) {
  navigateBack();
  navigate('ContactUs', { newTicket });
}

function* submitContactUsRequestSaga({
  data,
}: Of<typeof ContactUsRequestActions.submitContactUsRequest>): Workflow {
  const form = sendingForm('contact_us');
  const answer = recordAnswer(yield* ownCall((userId) => createContactUsTicket({ ...data, id: userId })));
  if (answer.ok) {
    takeBackUnconfirmed('ticket_unconfirmed');
    yield* put(ContactUsActions.newTicketAdded(answer.data));
    yield* put(ContactUsRequestActions.newContactUsSubmitted());
    if (form.isInFront()) showTicket(answer.data.id);
    else form.finish('ticket_sent');
    return;
  }
  if (mayHaveArrived(answer)) {
    yield* put(ContactUsRequestActions.setErrorMessage());
    flashUnconfirmed('ticket_unconfirmed', 'settings');
    // The list below the form then tells.
    yield* put(ContactUsActions.contactUsStartup());
    return;
  }
  yield* put(ContactUsRequestActions.setErrorMessage(form.refusal(answer)));
}

function* requestCustomerSupportTopicSaga(): Workflow {
  const answer = listAnswer(yield* call(requestCustomerSupportList));
  yield* put(
    answer.ok
      ? ContactUsRequestActions.setTopicList(answer.data)
      : ContactUsRequestActions.setErrorMessage(serverMessage(answer)),
  );
  // The guests' form, which asks for them, shows no such text.
  flashFailure(answer);
}

function* ticketDetailRequestSaga({
  ticketId,
}: Of<typeof ContactUsDetailActions.requestTicketDetail>): Workflow {
  const answer = recordWith('id')(yield* ownCall((userId) => requestTicketsDetail(userId, ticketId)));
  yield* put(
    answer.ok
      ? ContactUsDetailActions.setTicketsDetail(answer.data)
      : ContactUsDetailActions.contactUsDetailRequestFail(),
  );
}

/**
 * The calls about a ticket's notes wait for each other: replies arrive in the order in which they were written, and a
 * list of notes holds every reply that was sent before it.
 */
const talk = (ticketId: Id) => `ticket ${ticketId}`;

function* getSupportNotes({ ticketId }: Of<typeof ContactUsDetailActions.requestSupportNotes>): Workflow {
  const answer = listAnswer(
    yield* oneAfterAnother(talk(ticketId), (userId) => requestSupportNotes(userId, ticketId)),
  );
  yield* put(
    answer.ok
      ? ContactUsDetailActions.setSupportNotes(answer.data)
      : ContactUsDetailActions.getSupportNotesReqFail(),
  );
}

function* sendUserReply({
  ticketId,
  message,
  replyId,
}: Of<typeof ContactUsDetailActions.sendUserReply>): Workflow {
  const answer = recordWith('id')(
    yield* oneAfterAnother(talk(ticketId), (userId) => requestSendUserReply(userId, ticketId, message)),
  );
  // Whoever left the ticket has emptied the slice, which may hold another one by now.
  const isShown = (yield* select(ticketOnScreen)).unsentReplies.some(({ id }) => id === replyId);
  if (isShown) {
    yield* put(
      answer.ok
        ? ContactUsDetailActions.setUserReply(answer.data, replyId)
        : ContactUsDetailActions.getUserReplyFail(replyId),
    );
  } else if (!answer.ok) {
    showFlashMessage({ type: 'danger', message: 'reply_not_sent', ns: 'settings' });
  }
}

function* guestEnquirySaga({ postBody }: Of<typeof GuestContactUsActions.guestEnquiryRequest>): Workflow {
  const page = sendingScreen();
  const { ok } = yield* call(guestUserEnquery, postBody);
  if (ok) {
    yield* put(GuestContactUsActions.guestEnquirySuccess());
    showFlashMessage({ type: 'success', message: 'we will get back to you shortly' });
    page.close();
  } else {
    yield* put(GuestContactUsActions.guestEnquiryFail());
    showFlashMessage({ type: 'danger', message: 'an error has occured please try again later' });
  }
}

const tellInForm = (error: unknown) => ContactUsRequestActions.setErrorMessage(errorText(error));
const leftTicket = [ContactUsDetailActions.contactUsDetailReset.type];

export const contactUsListRootSagaWatcher = ownWatcher(
  on(ContactUsActions.contactUsStartup, contactUsRequestSaga, () => ContactUsActions.requestTicketsFail()),
);

export const contactUsRootSagaWatcher = ownWatcher(
  on(ContactUsRequestActions.submitContactUsRequest, submitContactUsRequestSaga, tellInForm),
  on(ContactUsRequestActions.requestCustomerSupportTopic, requestCustomerSupportTopicSaga, tellInForm),
);

export const contactUsDetailRootSagaWatcher = ownWatcher(
  endedBy(
    leftTicket,
    on(ContactUsDetailActions.requestTicketDetail, ticketDetailRequestSaga, () =>
      ContactUsDetailActions.contactUsDetailRequestFail(),
    ),
  ),
  endedBy(
    leftTicket,
    on(ContactUsDetailActions.requestSupportNotes, getSupportNotes, () =>
      ContactUsDetailActions.getSupportNotesReqFail(),
    ),
  ),
  uncancelled(
    on(ContactUsDetailActions.sendUserReply, sendUserReply, (_, { replyId }) =>
      ContactUsDetailActions.getUserReplyFail(replyId),
    ),
  ),
);

export const guestContactUsRootSagaWatcher = watcher(
  on(GuestContactUsActions.guestEnquiryRequest, guestEnquirySaga, () =>
    GuestContactUsActions.guestEnquiryFail(),
  ),
);
