import { useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { MakeOfferModal, SellImagePickerModal } from '#/components/feature';
import type { DateText, Id } from '#/core/records';
import { useImagePicker, usePermission } from '#/device/hooks';
import type { ChatMedia } from '#/device/use-image-picker';
import { messages } from '#/features/chat/state/chat-messages';
import type { Conversation } from '#/features/chat/state/chat-records';
import { selectWaitingMessages, socketStateSelector } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { isSoldOut } from '#/features/product/state/stock';
import { ChatFooter } from './chat-footer';
import { useOfferSignals } from './use-offer-signals';

interface TextInputSectionProps {
  conversationId: Id;
  userId: Id;
  conversation?: Conversation;
  isSeller: boolean;
  scrollToEnd: () => void;
}

const waitingOf = selectWaitingMessages();

const isLater = (moment?: DateText) => moment !== undefined && Date.parse(moment) > Date.now();
/** Whether the product is still promoted. It is looked up each time that the conversation is loaded. */
const useIsPromoted = (conversation?: Conversation) =>
  useMemo(() => isLater(conversation?.app_product_id?.promotedTill), [conversation]);

/** What becomes of the user's last messages in a conversation. */
function useWaiting(conversationId: Id) {
  const waits = useSelector(waitingOf).filter((message) => message.conversationId === conversationId);
  if (waits.length === 0) return undefined;
  return {
    state: waits[0].state === 'sent' ? 'sending' : 'waiting_for_connection',
    texts: waits.map(({ messagePayload }) => messagePayload.message),
  } as const;
}

/** The offer sheet. Only the opening that has sent an offer is closed by its success. */
function useOfferSheet({ conversationId, userId, conversation, scrollToEnd }: TextInputSectionProps) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const hasSent = useRef(false);
  const toggle = () => {
    hasSent.current = false;
    setIsOpen(!isOpen);
  };
  useOfferSignals({
    onAny: scrollToEnd,
    onCreated: () => {
      if (hasSent.current) setIsOpen(false);
      hasSent.current = false;
    },
  });
  const createOfferHandler = (price: string | number) => {
    const productId = conversation?.app_product_id?._id;
    if (!productId) return;
    hasSent.current = true;
    dispatch(SocketActions.createOffer({ userId, data: { price, productId }, conversationId }));
  };
  return { isOpen, toggle, createOfferHandler };
}

/** Asks for a photo or a video and sends it. */
function useChatMedia({ conversationId, userId }: TextInputSectionProps) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const toggleModal = () => setIsOpen(!isOpen);
  const sendMedia = (media: ChatMedia) => {
    setIsOpen(false);
    const { mime, data, filename, uri = media.path, type = mime, name = filename ?? media.path } = media;
    if (mime.includes('image') && data) {
      const photo = { name: filename ? `${Date.now()}-${filename}` : `${Date.now()}.JPG`, data, mime };
      dispatch(SocketActions.sendConversationMedia({ ...photo, userId, conversationId }));
    } else if (mime.includes('video')) {
      dispatch(SocketActions.sendConversationMediaVideo({ uri, type, name }, userId, conversationId));
    }
  };
  const { chatCamera, chatVideoCamera, chatOpenGallery } = useImagePicker(undefined, sendMedia);
  const withCamera = (pick: () => Promise<void>) => () =>
    usePermission.checkMediaPermission((isAllowed) => isAllowed && void pick());
  return {
    isOpen,
    toggleModal,
    openCamera: withCamera(chatCamera),
    openVideoCamera: withCamera(chatVideoCamera),
    openGallery: () => void chatOpenGallery(),
  };
}

/** Everything with which the user adds to a conversation: texts, photos, videos and offers. */
export function TextInputSection(props: TextInputSectionProps) {
  const { conversationId, userId, conversation, isSeller } = props;
  const dispatch = useDispatch();
  const { createOfferError, isSendingMedia, chatProductDetail } = useSelector(socketStateSelector);
  const [message, setMessage] = useState('');
  const offerSheet = useOfferSheet(props);
  const media = useChatMedia(props);

  const sendMessage = () => {
    if (message.trim()) {
      dispatch(SocketActions.sendChatMessage(messages.text(message)(conversationId, userId)));
    }
    setMessage('');
  };
  const product = conversation?.app_product_id;
  const seller = typeof conversation?.seller_id === 'object' ? conversation.seller_id : undefined;
  return (
    <>
      <MakeOfferModal
        isChatDetail
        visible={offerSheet.isOpen}
        visibleFun={offerSheet.toggle}
        makeOffer={offerSheet.createOfferHandler}
        errorMessage={createOfferError}
        currencyCode={chatProductDetail?.currency}
        originalPrice={chatProductDetail?.discountedPrice || (chatProductDetail?.salePrice ?? 0)}
        data={seller}
      />
      <ChatFooter
        acceptOffers={product?.acceptOffers && !isSoldOut(product, chatProductDetail)}
        ownItem={!isSeller}
        promoted={useIsPromoted(conversation)}
        isPromoted={Boolean(chatProductDetail?.promoted)}
        productDetailId={Boolean(chatProductDetail?.id)}
        isSellerDeleted={Boolean(seller?.deletionRequested || seller?.deleted)}
        isSendingMedia={isSendingMedia}
        waiting={useWaiting(conversationId)}
        message={message}
        messageState={setMessage}
        sendMessage={sendMessage}
        actionToggler={offerSheet.toggle}
        mediaToggler={media.toggleModal}
      />
      <SellImagePickerModal
        visible={media.isOpen}
        visibleFun={media.toggleModal}
        openCamera={media.openCamera}
        openGallery={media.openGallery}
        openVideoCamera={media.openVideoCamera}
      />
    </>
  );
}
