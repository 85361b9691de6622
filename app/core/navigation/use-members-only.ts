import { useEffect, useRef } from 'react';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { storageRead } from '#/core/base/storage';
import { useViewerId } from '#/core/session/use-viewer-id';
import { navigateToLogin } from './navigate-to-login';

/**
 * Leads to the login from a page that only a signed-in user has: guests, for whom a link can open it, and a user whose
 * session has ended since. Pages don't call it: their row of the route table does. Only a page that signs its user out
 * by itself does, and says until when.
 */
export function useMembersOnly(isHeld = true) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const viewerId = useViewerId();
  const hadUser = useRef(false);
  useEffect(() => {
    if (viewerId) hadUser.current = true;
    if (viewerId || !isFocused || !isHeld) return;
    if (hadUser.current) {
      navigateToLogin();
      return;
    }
    // While the app starts, the stored sign-in is still being read.
    void storageRead('userId').then((userId) => {
      if (!userId && navigation.isFocused()) navigateToLogin();
    });
  }, [isFocused, isHeld, navigation, viewerId]);
}
