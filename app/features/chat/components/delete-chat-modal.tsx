import { MoreOptionModal } from '#/components/composite';

interface DeleteChatModalProps {
  visible: boolean;
  visibleFun: () => void;
  deleteConversationHandler: () => void;
}

/** Asks before a conversation leaves the user's list. */
export const DeleteChatModal = ({ visible, visibleFun, deleteConversationHandler }: DeleteChatModalProps) => (
  <MoreOptionModal
    visible={visible}
    visibleFun={visibleFun}
    intlType="chats"
    options={[{ title: 'delete', onPress: deleteConversationHandler, isImmediate: true }]}
  />
);
