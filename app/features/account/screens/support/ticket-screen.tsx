import { useEffectEvent, useLayoutEffect } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { useKeyboardShown } from '#/components/use-keyboard-shown';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { ChatThread } from '#/features/account/components/support/chat-thread';
import { TicketHeader } from '#/features/account/components/support/ticket-header';
import { contactUsDetailStateSelector } from '#/features/account/state/contact-us-detail-selectors';
import {
  ContactUsDetailActions,
  contactUsDetailReducer,
} from '#/features/account/state/contact-us-detail-slice';
import { KeyboardAvoidingView } from '#/platform/keyboard-avoiding-view';

/** A ticket with the talk about it, which goes on while the ticket is open. */
export default function ContactUsDetail() {
  useSlice('contactUsDetail', contactUsDetailReducer);
  const dispatch = useDispatch();
  const { ticketId } = useRoute<RouteProp<MainRoutes, 'ContactUsDetail'>>().params;
  const { ticket, isLoading, hasFailed, supportNotes, unsentReplies } = useSelector(
    contactUsDetailStateSelector,
  );
  const isTyping = useKeyboardShown();

  const load = () => {
    dispatch(ContactUsDetailActions.requestTicketDetail(ticketId));
    dispatch(ContactUsDetailActions.requestSupportNotes(ticketId));
  };
  const open = useEffectEvent(load);
  useLayoutEffect(() => {
    open();
    return () => void dispatch(ContactUsDetailActions.contactUsDetailReset());
  }, [dispatch, ticketId]);

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAvoidingView style={{ flex: 1 }}>
        {ticket && !isTyping && <TicketHeader ticket={ticket} />}
        {hasFailed && <FailureNote onRetry={load} />}
        <ChatThread
          ticketId={ticketId}
          supportNotes={supportNotes}
          unsentReplies={unsentReplies}
          ticketOpen={ticket?.status === 'open'}
        />
      </KeyboardAvoidingView>
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}
