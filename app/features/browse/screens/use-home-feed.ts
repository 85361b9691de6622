import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { longAbsence, useRenewal } from '#/components/use-renewal';
import { numberVersionRgx } from '#/core/base/patterns';
import { marketSelector } from '#/core/preference/preference-selectors';
import { getAppVersion } from '#/device/device-info';
import { takeEarlyStart } from '#/features/browse/state/early-start';
import {
  appVersion,
  selectHasFailed,
  selectHomeRefresh,
  selectIsBottomLoaderVisible,
  updateModal,
} from '#/features/browse/state/home-selectors';
import { HomeActions } from '#/features/browse/state/home-slice';

const isLoadingFeed = selectIsBottomLoaderVisible();
const isRefreshing = selectHomeRefresh();
const hasFailed = selectHasFailed();
const versionAnswer = appVersion();
const isUpdateOffered = updateModal();

/** The marketplace compares at most five characters: "2.0.1" of "2.0.1 (45)". */
export const comparableVersion = (version: string) =>
  (version.match(numberVersionRgx) ?? []).join('').slice(0, 5);

/** Loads the feed when home opens, and again on a pull, for another country and after a long absence. */
export function useHomeFeed() {
  const dispatch = useDispatch();
  const isLoading = useSelector(isLoadingFeed);
  const market = useSelector(marketSelector);
  const hasLoaded = useRef(false);
  const load = (isUnderWay = false) => {
    if (!isUnderWay) dispatch(HomeActions.homeScreenStartup());
    const currentVersion = comparableVersion(getAppVersion());
    dispatch(HomeActions.appVersion({ currentVersion, os: Platform.OS }));
  };
  const refresh = () => {
    if (isLoading) {
      dispatch(HomeActions.homeRefreshFinished());
      return;
    }
    dispatch(HomeActions.homeRefresh());
    load();
  };
  const start = useEffectEvent(() => {
    const early = takeEarlyStart();
    const isUnderWay = !!early && early.market === market;
    // Another country's offers must not stay. The user may have chosen it on another tab, before home opened.
    if ((hasLoaded.current || early) && !isUnderWay) dispatch(HomeActions.homeRefresh());
    hasLoaded.current = true;
    load(isUnderWay);
  });
  useEffect(() => start(), [market]);
  // What shows stays until the new feed is there. Whoever has put off an update isn't asked again.
  useRenewal(longAbsence, () => dispatch(HomeActions.homeScreenStartup()));
  return { isLoading, isRefreshing: useSelector(isRefreshing), hasFailed: useSelector(hasFailed), refresh };
}

/**
 * Orders or offers an update, by what the marketplace says about this version. The order stands above every screen, and
 * not in this one: a phone takes a window away with its screen.
 */
export function useUpdateOffer() {
  const dispatch = useDispatch();
  const version = useSelector(versionAnswer);
  const offered = useSelector(isUpdateOffered);
  useEffect(() => {
    if (version?.forcedUpdate === true) dispatch(HomeActions.showForceUpdateModal(true));
    else if (version?.hasUpdate !== true) dispatch(HomeActions.showForceUpdateModal(false));
    else dispatch(HomeActions.showUpdateModal(true));
  }, [dispatch, version]);
  return { visible: offered, visibleFun: () => dispatch(HomeActions.showUpdateModal(!offered)) };
}
