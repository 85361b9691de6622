import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { rootScreenSelector, selectIsloading } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { useViewerId } from '#/core/session/use-viewer-id';
import { FailureNote } from './failure-note';

const isSessionLoading = selectIsloading();
const isProfileAwaited = (state: StoreState) => {
  const { accessToken, userProfile } = rootScreenSelector(state);
  return Boolean(accessToken) && !userProfile;
};

/** Whether the profile of the signed-in user could not be loaded. It stays so while it is asked for again. */
export function useMissingProfile() {
  const isAwaited = useSelector(isProfileAwaited);
  const isLoading = useSelector(isSessionLoading);
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed ? !isAwaited : isAwaited && !isLoading) setHasFailed(isAwaited);
  return isAwaited && hasFailed;
}

/** Stands in the place of what needs the profile, and offers to ask for it again. Its page shows the loader. */
export function MissingProfile() {
  const dispatch = useDispatch();
  const { accessToken, onBoardingFinished } = useSelector(rootScreenSelector);
  const { selectedCountry } = useSelector(prefrencesRootSelector);
  const userId = useViewerId() ?? null;
  const load = () =>
    dispatch(RootScreenActions.restoreUser(accessToken, userId, onBoardingFinished, selectedCountry));
  return <FailureNote title="profile_not_loaded" onRetry={load} />;
}
