import { useDispatch, useSelector } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import type { MessageState } from '#/core/base/slice-message';
import type { LookupOptions } from '#/i18n/translate';
import { MessageModal } from './message-modal';

interface SliceMessageProps {
  /** Reads the slice that holds the message. */
  slice: (state: StoreState) => MessageState;
  /** The slice's `resetMessage`. */
  reset: () => { type: string };
  /** Called when the user closes the message of a success: a form that is done goes back with `goBackLater`. */
  onSuccess?: () => void;
  /** The namespace of the message, if it is a key. */
  intlType?: LookupOptions['ns'];
}

/**
 * Shows the message of a slice until the user closes it. It waits for its own screen to be in front: screens share these
 * messages, and closing one may go back.
 */
export function SliceMessage({ slice, reset, onSuccess, intlType }: SliceMessageProps) {
  const dispatch = useDispatch();
  const { message, messageType } = useSelector(slice);
  const close = () => {
    if (messageType === 'Success') onSuccess?.();
    dispatch(reset());
  };
  return (
    <MessageModal
      visible={Boolean(message)}
      visibleFun={close}
      message={message}
      intlType={intlType}
      type={messageType}
    />
  );
}
