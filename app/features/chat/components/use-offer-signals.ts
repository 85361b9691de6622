import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { socketStateSelector } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';

/**
 * Lowers the signals that an offer was made, accepted or rejected. The messages that tell of it are on their way by
 * then.
 */
export function useOfferSignals({ onCreated, onAny }: { onCreated: () => void; onAny: () => void }) {
  const dispatch = useDispatch();
  const { isOfferSuccess, isOfferAccepted, isOfferRejected } = useSelector(socketStateSelector);
  const created = useEffectEvent(onCreated);
  const any = useEffectEvent(onAny);
  useEffect(() => {
    if (!isOfferSuccess) return;
    any();
    created();
    dispatch(SocketActions.setIsOfferSuccess(false));
  }, [dispatch, isOfferSuccess]);
  useEffect(() => {
    if (!isOfferAccepted) return;
    any();
    dispatch(SocketActions.setIsOfferAccepted(false));
    dispatch(SocketActions.setOfferAcceptedPrice(0));
  }, [dispatch, isOfferAccepted]);
  useEffect(() => {
    if (!isOfferRejected) return;
    any();
    dispatch(SocketActions.setIsOfferRejected(false));
  }, [dispatch, isOfferRejected]);
}
