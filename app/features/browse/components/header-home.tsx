import { useEffect, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useSelector } from 'react-redux';
import { Image } from '#/components/basic';
import { CountBadge, useUnreadName } from '#/components/count-badge';
import { fieldSelector } from '#/core/base/selectors';
import { storageRead } from '#/core/base/storage';
import { navigate } from '#/core/navigation/navigation-service';
import { notificationSlice } from '#/device/notifications/notification-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { setAppBadge } from '#/platform/app-badge';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { moderateScale } from '#/theme/scale';

const unreadCountOf = fieldSelector(notificationSlice, 'unreadCount')();

/** Guests have no notifications: the account tab lets them sign in. */
async function openNotifications() {
  if (await storageRead('userId')) navigate('NewNotificationList');
  else navigate('MyAccount');
}

/** Keeps something on the screen until it has faded out. */
function useFade(visible: boolean) {
  const [opacity] = useState(() => new Animated.Value(visible ? 1 : 0));
  const [isThere, setIsThere] = useState(visible);
  if (visible && !isThere) setIsThere(true);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration: 300,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start(({ finished }) => finished && !visible && setIsThere(false));
    return () => fade.stop();
  }, [opacity, visible]);
  return { isThere, opacity };
}

export function HeaderHome({ hideNotificationBell = false }: { hideNotificationBell?: boolean }) {
  const unreadCount = useSelector(unreadCountOf);
  const name = useUnreadName(useTranslation()('notification'), unreadCount);
  const { isThere, opacity } = useFade(!hideNotificationBell);
  useEffect(() => {
    // At the start and after a visit of the notification centre, the number is not known until it has been asked for. An
    // iPhone that is told 0 throws away the app's messages, also those that nobody has read.
    if (unreadCount !== undefined) setAppBadge(unreadCount);
  }, [unreadCount]);
  return (
    <View style={styles.header}>
      <Image source={Images.VarkoLogoHomeNew} resizeMode="contain" alt="Varko" style={styles.logo} />
      {isThere && (
        <Animated.View style={[styles.end, { opacity }]}>
          <Pressable
            role="button"
            aria-label={name}
            hitSlop={10}
            style={styles.bell}
            onPress={() => void openNotifications()}
          >
            <FontAwesome name="bell-o" size={25} color={Colors.textColor} />
            <CountBadge count={unreadCount} size={23} color={Colors.primaryColor} style={styles.badge} />
          </Pressable>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: moderateScale(10),
    paddingBottom: moderateScale(10),
    backgroundColor: Colors.background,
  },
  logo: { height: 37, aspectRatio: 511 / 118 },
  end: { position: 'absolute', top: 0, bottom: moderateScale(10), end: 20, justifyContent: 'center' },
  bell: { justifyContent: 'center', width: 54, height: 44, alignItems: 'flex-end' },
  // Over the bell's upper corner. A longer number takes its room on the side that is free.
  badge: { top: 0, end: 20 },
});
