import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Button, Input, Spinner, T, ToldText } from '#/components/basic';
import { useTranslation } from '#/i18n/use-translation';
import { isRTL } from '#/platform/direction';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface ChatFooterProps {
  acceptOffers?: boolean;
  /** The user is on the buyer's side. */
  ownItem: boolean;
  /** A promoted product takes no offers. The conversation and the product's own record both can say so. */
  promoted: boolean;
  isPromoted: boolean;
  /** The product's record is there. */
  productDetailId: boolean;
  isSellerDeleted: boolean;
  isSendingMedia: boolean;
  /** The messages that the chat service hasn't relayed yet, and what becomes of them; nothing where none waits. */
  waiting?: { state: 'sending' | 'waiting_for_connection'; texts: string[] };
  message: string;
  messageState: (text: string) => void;
  sendMessage: () => void;
  actionToggler: () => void;
  mediaToggler: () => void;
}

/** Where the user writes, sends photos and videos, and makes offers. */
export function ChatFooter({
  acceptOffers = false,
  ownItem,
  promoted,
  isPromoted,
  productDetailId,
  isSellerDeleted,
  isSendingMedia,
  waiting,
  message,
  messageState,
  sendMessage,
  actionToggler,
  mediaToggler,
}: ChatFooterProps) {
  const t = useTranslation();
  const inChats = useTranslation('chats');
  const takesOffers = acceptOffers && ownItem && !isSellerDeleted && !promoted && !isPromoted;
  return (
    <View style={styles.bar}>
      {(takesOffers || isSendingMedia || waiting) && (
        <View style={styles.upper}>
          {takesOffers && (
            <Button
              outline
              title="make_offer"
              intlType="chats"
              disabled={!productDetailId}
              buttonStyle={styles.chip}
              titleStyle={styles.chipTitle}
              onPress={actionToggler}
            />
          )}
          <View style={styles.news}>
            {isSendingMedia && <Progress title="uploading_media" />}
            {waiting && <Progress title={waiting.state} texts={waiting.texts} />}
          </View>
        </View>
      )}
      <View style={styles.lower}>
        <Pressable role="button" aria-label={inChats('add_media')} style={styles.icon} onPress={mediaToggler}>
          <Ionicons name="camera-outline" size={27} color={Colors.black} />
        </Pressable>
        <Input
          multiline
          numberOfLines={1}
          placeholder="type_your_message_here"
          value={message}
          containerStyle={styles.field}
          inputContainerStyle={styles.frame}
          inputStyle={[styles.text, growing]}
          onChangeText={messageState}
        />
        <Pressable role="button" aria-label={t('send')} style={styles.icon} onPress={sendMessage}>
          <Ionicons name="send" size={25} color={Colors.black} style={isRTL() && styles.turned} />
        </Pressable>
      </View>
    </View>
  );
}

/** A message that arrives at once needs no word. */
const showProgressAfter = 400;

/** How many of the messages that wait are shown, the newest last. */
const mostTexts = 3;

/**
 * Says that something is on its way. Messages show in the thread only once they are back from the service. Until then
 * their first words stand here, or people would type them again.
 */
function Progress({ title, texts }: { title: string; texts?: string[] }) {
  const [isShown, setIsShown] = useState(!texts);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), showProgressAfter);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  return (
    <View style={styles.progress} role="status">
      <View style={styles.state}>
        <Spinner size="small" />
        {/* By the key, it is said again for each new message. */}
        <ToldText key={texts?.at(-1)} title={title} intlType="chats" size={12} color={quietTextColor} />
      </View>
      {texts?.slice(-mostTexts).map((text, index) => (
        <T key={index} isPlain title={text} numberOfLines={1} size={12} />
      ))}
    </View>
  );
}

/** Phones make the field grow with its text by themselves. */
const growing = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  bar: {
    gap: 6,
    paddingTop: 8,
    paddingBottom: 4,
    paddingHorizontal: 8,
    borderTopWidth: 1,
    borderColor: Colors.borderListColor,
    backgroundColor: Colors.background,
  },
  upper: { ...Mixins.rowStart, gap: 12, paddingHorizontal: 4 },
  chip: {
    minWidth: 120,
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderColor: Colors.disabledGrey,
    backgroundColor: Colors.dropOptionGrey,
  },
  chipTitle: { fontSize: 14, color: Colors.darkBlue },
  news: { flexShrink: 1, marginStart: 'auto' },
  progress: { gap: 2 },
  state: { ...Mixins.rowStart, gap: 6, minHeight: 24 },
  lower: { flexDirection: 'row', alignItems: 'flex-end' },
  icon: { ...Mixins.columnCenter, width: 44, height: 46 },
  field: { flex: 1 },
  frame: {
    minHeight: 44,
    marginBottom: 0,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.primaryColor,
    borderRadius: 9,
  },
  text: { maxHeight: 120 },
  turned: { transform: [{ scaleX: -1 }] },
});
