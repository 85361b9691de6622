import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Loader } from '#/components/basic';
import { AppForceUpdateModal } from '#/components/composite';
import { InfoModal } from '#/components/feature';
import { FlashMessages } from '#/components/flash-messages';
import { listenToKeys } from '#/components/key-presses';
import { later } from '#/components/later';
import { useEver } from '#/components/use-ever';
import { storageRead } from '#/core/base/storage';
import { showFlashMessage } from '#/core/flash-messages';
import type { CountryRecord, Id } from '#/core/records';
import { modalInfoSelector, selectUserProfile, settingUpSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { webEngageUser } from '#/device/marketing';
import { pushRegistration } from '#/device/push-registration';
import { forceUpdateModalSelector } from '#/features/browse/state/home-selectors';
import { HomeActions } from '#/features/browse/state/home-slice';
import { useLanguage } from '#/i18n/use-translation';
import { reportError } from '#/platform/crash-reports';
import { onConnection } from '#/platform/network';
import { prepareFirstTaps } from './first-taps';
import { RootNavigator } from './root-navigator';

const userProfileOf = selectUserProfile();
const isInfoOpen = modalInfoSelector();
const isSettingUp = settingUpSelector();
const isUpdateForced = forceUpdateModalSelector();
const SettingUpModal = later(
  async () => ({ default: (await import('#/features/auth/components/setting-up-modal')).SettingUpModal }),
  () => null,
);

/** The session that the device has stored, as the action that restores it. */
async function storedSession() {
  const userId = await storageRead<Id>('userId');
  const boardingFinished = await storageRead<boolean>('boardingFinished');
  const country = await storageRead<CountryRecord>('country');
  // Last of all: home asks the marketplace meanwhile, and a refusal ends the session.
  const accessToken = await storageRead<string>('accessToken');
  return accessToken && userId
    ? RootScreenActions.restoreUser(accessToken, userId, boardingFinished, country)
    : RootScreenActions.restoreAnon(boardingFinished, country);
}

/**
 * Whether the app is about to start anew, as it does a moment after a change of the language. The restart would undo
 * whatever the user opens until then.
 */
function useIsRestarting() {
  const language = useLanguage();
  const [languageAtStart] = useState(language);
  return language !== languageAtStart;
}

/** Everything between the restored store and the first screen, and the layers above every screen. */
export function RootScreen() {
  const dispatch = useDispatch();
  const userProfile = useSelector(userProfileOf);
  const userId = userProfile?.id;
  const settingUp = useSelector(isSettingUp);
  const infoOpen = useSelector(isInfoOpen);
  const mustUpdate = useSelector(isUpdateForced);
  const isRestarting = useIsRestarting();

  useEffect(() => {
    dispatch(RootScreenActions.onStartup());
    if (!userProfile?.id) return;
    dispatch(RootScreenActions.favoriteListInitStart(userProfile.id));
    webEngageUser(userProfile);
  }, [dispatch, userProfile]);

  useEffect(
    () =>
      onConnection((connected) => {
        if (!connected) showFlashMessage({ type: 'danger', message: 'connect_to_the_internet' });
      }),
    [],
  );

  useEffect(() => {
    let isCurrent = true;
    // A refused permission or a device without messaging ends the attempt; the next launch tries again.
    void pushRegistration().then(
      (action) => action && isCurrent && dispatch(action),
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, userId]);

  useEffect(prepareFirstTaps, []);
  useEffect(listenToKeys, []);

  useEffect(() => void storedSession().then(dispatch, reportError), [dispatch]);

  return (
    <>
      <RootNavigator />
      <Loader isVisible={isRestarting} />
      <FlashMessages />
      {useEver(settingUp) && (
        <SettingUpModal
          visible={settingUp}
          visibleFun={() => dispatch(RootScreenActions.accountSetupToggler())}
        />
      )}
      {useEver(infoOpen) && (
        <InfoModal visible={infoOpen} visibleFun={() => dispatch(RootScreenActions.infoModalClose())} />
      )}
      {useEver(mustUpdate) && (
        <AppForceUpdateModal
          visible={mustUpdate}
          visibleFun={() => dispatch(HomeActions.showForceUpdateModal(false))}
        />
      )}
    </>
  );
}
