import { Fragment, use, useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { flashMessages, type ShownFlashMessage } from '#/core/flash-messages';
import { useTranslation } from '#/i18n/use-translation';
import { useTold } from '#/platform/use-told';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { T } from './text';

const looks = {
  danger: { glyph: 'alert-circle', color: Colors.dangerRed },
  warning: { glyph: 'warning', color: Colors.starGold },
  success: { glyph: 'checkmark-circle', color: Colors.primaryColor },
} as const;

const timeToRead = 4000;

function FlashCard({ id, type, message, description, ns, autoHide = true, onTap }: ShownFlashMessage) {
  const [isLeaving, setIsLeaving] = useState(false);
  // What stays is there already when the next page opens.
  const [presence] = useState(() => new Animated.Value(autoHide ? 0 : 1));
  const { glyph, color } = looks[type];
  const t = useTranslation();
  const leave = () => {
    onTap?.();
    setIsLeaving(true);
  };

  useEffect(() => {
    const motion = Animated.timing(presence, {
      toValue: isLeaving ? 0 : 1,
      duration: 250,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    // Also if the user has gone on to another page by then, which would show it again.
    motion.start(() => isLeaving && flashMessages.remove(id));
    return () => motion.stop();
  }, [id, isLeaving, presence]);

  useEffect(() => {
    if (!autoHide) return;
    const timer = setTimeout(() => setIsLeaving(true), timeToRead);
    return () => clearTimeout(timer);
  }, [autoHide]);

  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [-40, 0] });
  return (
    <Animated.View
      role="alert"
      style={[styles.card, { borderStartColor: color, opacity: presence, transform: [{ translateY }] }]}
    >
      <Pressable style={styles.touchArea} onPress={leave}>
        <Ionicons aria-hidden name={glyph} size={26} color={color} />
        <View style={styles.texts}>
          <T title={message} intlType={ns} size={16} />
          {description && <T title={description} intlType={ns} />}
        </View>
        {!autoHide && (
          <Pressable role="button" aria-label={t('close')} style={styles.close} onPress={leave}>
            <Ionicons name="close-outline" size={26} color={Colors.textColor} />
          </Pressable>
        )}
      </Pressable>
    </Animated.View>
  );
}

const { subscribe, all } = flashMessages;
const useMessages = () => useSyncExternalStore(subscribe, all, all);
const stays = ({ autoHide }: ShownFlashMessage) => autoHide === false;

/**
 * The messages that stay until they are tapped, as a part of every page. Above it, they would lie over the header and the
 * first field, and some are needed there: after a change of the password that may have arrived, the login is next.
 */
export function LastingMessages() {
  const messages = useMessages().filter(stays);
  return (
    messages.length > 0 && (
      <View style={styles.place}>
        {messages.map((message) => (
          <FlashCard key={message.id} {...message} />
        ))}
      </View>
    )
  );
}

/** Phones say each message once, however many pages show it, and also if it goes before its user stops typing. */
function Said({ id, message, description, ns }: ShownFlashMessage) {
  const t = useTranslation(ns);
  useTold(`${t(message)}\n${t(description)}`.trim(), true, String(id));
  return null;
}

/**
 * Draws the flash messages that go by themselves above every screen, though below an open modal, and says all of them. The
 * root screen has the only one.
 */
export function FlashMessages() {
  const messages = useMessages();
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  return (
    <View pointerEvents="box-none" style={[styles.host, { top: top + 8 }]}>
      {messages.map((message) => (
        <Fragment key={message.id}>
          <Said {...message} />
          {!stays(message) && <FlashCard {...message} />}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', zIndex: 100, start: 12, end: 12, gap: 8 },
  place: { gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  card: {
    borderRadius: 8,
    borderStartWidth: 5,
    backgroundColor: Colors.background,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.25)',
  },
  touchArea: { ...Mixins.rowStart, gap: 12, minHeight: 56, paddingVertical: 10, paddingHorizontal: 12 },
  texts: { flex: 1, gap: 2 },
  close: {
    ...Mixins.rowCenter,
    alignSelf: 'flex-start',
    width: 44,
    height: 44,
    marginVertical: -6,
    marginEnd: -10,
  },
});
