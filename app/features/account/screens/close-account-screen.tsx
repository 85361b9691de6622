import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Loader, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { SliceMessage, SuccessModal, VarkoAlert } from '#/components/composite';
import { sendingScreen, type SendingPlace } from '#/core/navigation/sending-place';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useMembersOnly } from '#/core/navigation/use-members-only';
import { RootScreenActions } from '#/core/session/root-slice';
import { useSlice } from '#/core/store/use-slice';
import { CloseAccountConsentSection } from '#/features/account/components/close-account/close-account-consent-section';
import { CloseAccountInfoSection } from '#/features/account/components/close-account/close-account-info-section';
import { CloseAccountReasonSection } from '#/features/account/components/close-account/close-account-reason-section';
import {
  closeAccountRootSelector,
  closeAccountStateSelector,
} from '#/features/account/state/close-account-selectors';
import { CloseAccountActions, closeAccountReducer } from '#/features/account/state/close-account-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { quietTextColor } from '#/theme/colors';

/** Signs out whose account is closed, and says so for a while before the app goes back to its first screen. */
function useFarewell(isAccountDeleted: boolean) {
  const dispatch = useDispatch();
  const [isClosed, setIsClosed] = useState(false);
  const [isShown, setIsShown] = useState(false);
  const page = useRef<SendingPlace>(null);
  if (isAccountDeleted && !isClosed) {
    setIsClosed(true);
    setIsShown(true);
  }
  useMembersOnly(!isClosed);
  useEffect(() => {
    if (!isAccountDeleted) return;
    page.current = sendingScreen();
    dispatch(CloseAccountActions.resetCloseAccountData());
    dispatch(RootScreenActions.deactivateSignout());
  }, [dispatch, isAccountDeleted]);

  const end = () => {
    setIsShown(false);
    // Also where a push message has opened another page above it: as a guest, nobody is to come back to this one.
    page.current?.close('MainTab');
  };
  const endByItself = useEffectEvent(end);
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(() => endByItself(), 3000);
    return () => clearTimeout(timer);
  }, [isShown]);
  return { isShown, end };
}

/** Explains what closing the account means, and asks the marketplace for it. */
export default function CloseAccount() {
  useSlice('closeAccount', closeAccountReducer);
  const dispatch = useDispatch();
  const { isLoading, reason, isAccountDeleted } = useSelector(closeAccountStateSelector);
  const [isConsentChecked, setIsConsentChecked] = useState(false);
  const [password, setPassword] = useState('');
  const [isAsking, setIsAsking] = useState(false);
  const farewell = useFarewell(isAccountDeleted);
  useLeaving(() => dispatch(CloseAccountActions.resetCloseAccountData()));

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CloseAccountInfoSection title="please_read_this" description="please_read_this_desc" />
        <VarkooDivider />
        <CloseAccountInfoSection title="account_closure" description="account_closure_desc" />
        <VarkooDivider />
        <CloseAccountInfoSection title="account_deletion" description="account_deletion_desc" />
        <VarkooDivider />
        <CloseAccountReasonSection />
        <VarkooDivider />
        <CloseAccountConsentSection
          isConsentChecked={isConsentChecked}
          toggleConsent={() => setIsConsentChecked(!isConsentChecked)}
          password={password}
          setPassword={setPassword}
        />
        <VarkooDivider />
        <View style={styles.end}>
          <T title="please_note_that_varko_is_legally" intlType="myaccount" color={quietTextColor} />
          <Button
            title="close_my_account"
            disabled={!reason || !isConsentChecked}
            onPress={() => setIsAsking(true)}
          />
        </View>
      </KeyboardAwareScrollView>
      <Loader isVisible={isLoading} />
      <VarkoAlert
        visible={isAsking}
        visibleFun={() => setIsAsking(false)}
        message="are_you_sure_you_want_to_close_your_varko"
        intlType="myaccount"
        onYesPress={() => dispatch(CloseAccountActions.closeAccountRequest({ password, reason, note: '' }))}
      />
      <SliceMessage
        slice={closeAccountRootSelector}
        reset={CloseAccountActions.resetCloseAccountMessage}
        intlType="myaccount"
      />
      <SuccessModal
        visible={farewell.isShown}
        visibleFun={farewell.end}
        title="account_deleted_successfully"
        intlType="myaccount"
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, paddingBottom: 24 },
  end: { gap: 20, paddingHorizontal: 20 },
});
