import { useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Avatar } from '#/components/avatar';
import { NavHeaderLeft, T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { widthBeside } from '#/components/header-margin';
import { NavHeaderBack } from '#/components/nav-header-back';
import { adjustEvent } from '#/core/base/constants';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useAdjust } from '#/device/attribution';
import { idOfUser, otherParty, sideOf } from '#/features/chat/state/parties';
import { selectConversationDetail, selectOpenConversationId } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { blockerOf } from '#/features/chat/state/thread-rules';
import { useTranslation } from '#/i18n/use-translation';
import { useWindowSize } from '#/platform/window-size';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface ChatNavHeaderProps {
  canGoBack?: boolean;
  /** A key of the dictionary. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  infoButton?: string;
  /** Shows who the user is talking to. */
  isChatDetail?: boolean;
}

const detailOf = selectConversationDetail();
const openConversationOf = selectOpenConversationId();

/** The slice keeps the last conversation. While the next one opens, its header must not show the earlier name. */
function useConversationOnScreen() {
  const { conversation } = useSelector(detailOf);
  return useSelector(openConversationOf) ? conversation : undefined;
}

/** The first part of the header above the chats and above a conversation. */
export function ChatNavHeader({ isChatDetail = false, ...header }: ChatNavHeaderProps) {
  const conversation = useConversationOnScreen();
  const userId = useViewerId();
  const navigation = useNavigation();
  const { width } = useWindowSize();
  if (!isChatDetail || !conversation) return <NavHeaderLeft {...header} />;
  const { displayName, profileImage, isOnline } = otherParty(conversation, userId) ?? {};
  return (
    <View style={[styles.row, { width: widthBeside(menuWidth, width) }]}>
      {header.canGoBack && (
        <View style={styles.back}>
          <NavHeaderBack onPress={() => navigation.goBack()} />
        </View>
      )}
      {/* Without a name, the disc stays empty. */}
      <Avatar picture={profileImage} name={displayName || ' '} size={40} />
      <View style={styles.names}>
        <T
          isPlain
          role="heading"
          title={displayName}
          numberOfLines={1}
          textStyle={[Typography.style.header3(), Typography.weights.boldU(), header.titleStyle]}
        />
        {isOnline && (
          <T
            title="online"
            intlType="chats"
            color={quietTextColor}
            textStyle={[Typography.style.smallTextLight(), header.titleStyle]}
          />
        )}
      </View>
    </View>
  );
}

/** The menu in which the user blocks the other party. A block of the other party can't be lifted here. */
export function ConversationMenu() {
  const dispatch = useDispatch();
  const t = useTranslation('chats');
  const conversation = useConversationOnScreen();
  const userId = useViewerId();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // It is still loading, didn't come, or isn't the user's: there is nobody to block.
  if (!conversation) return null;

  const blocker = blockerOf(conversation);
  const isOwnBlock = blocker === sideOf(conversation, userId);
  const title = !blocker ? 'block' : isOwnBlock ? 'unblock' : 'conversation_blocked';
  const change = () => {
    close();
    if (!userId) return;
    const fk = idOfUser(otherParty(conversation, userId));
    const request = { fk, id: userId, conversationId: conversation.reference_id };
    if (title === 'unblock') {
      dispatch(SocketActions.requestUnBlockUser(request));
      return;
    }
    useAdjust.trackEvent(adjustEvent.block_user);
    dispatch(SocketActions.requestBlockUser(request));
  };
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('more_options')}
        style={styles.menu}
        onPress={() => setIsOpen(true)}
      >
        <Ionicons name="ellipsis-horizontal" size={22} color={Colors.textColor} />
      </Pressable>
      <BottomSheet
        noBar
        visible={isOpen}
        visibleFun={close}
        modalStyle={styles.sheet}
        containerStyle={styles.items}
      >
        <MenuItem title={title} disabled={title === 'conversation_blocked'} onPress={change} />
        <MenuItem title="cancel" isRed onPress={close} />
      </BottomSheet>
    </>
  );
}

interface MenuItemProps {
  title: string;
  disabled?: boolean;
  isRed?: boolean;
  onPress: () => void;
}

const MenuItem = ({ title, disabled = false, isRed = false, onPress }: MenuItemProps) => (
  <Pressable role="button" disabled={disabled} style={styles.item} onPress={onPress}>
    <T
      title={title}
      intlType="chats"
      color={disabled ? Colors.visibleColor : isRed ? Colors.dangerRed : Colors.textColor}
      textStyle={Typography.style.header3()}
    />
  </Pressable>
);

const menuWidth = 44;

const styles = StyleSheet.create({
  row: { ...Mixins.rowStart, gap: 10 },
  back: { zIndex: 1, marginEnd: -6 },
  names: { flex: 1 },
  menu: { ...Mixins.columnCenter, width: menuWidth, height: 44 },
  sheet: { backgroundColor: 'transparent' },
  items: { gap: 8 },
  item: {
    ...Mixins.columnCenter,
    minHeight: 54,
    padding: 12,
    borderRadius: 10,
    backgroundColor: Colors.background,
  },
});
