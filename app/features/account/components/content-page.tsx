import { useEffectEvent, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FailureNote } from '#/components/failure-note';
import { Spinner } from '#/components/spinner';
import { useSlice } from '#/core/store/use-slice';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer, type PageName } from '#/features/account/state/settings-slice';
import { RenderPageData } from './render-page-data';

/** The marketplace's names for its pages. */
const slugs: Record<PageName, string> = {
  aboutApp: 'about-varkoo',
  faq: 'frequenty-asked-questions',
  privacyPolicy: 'privacy-policy',
  termsAndCondition: 'terms-&-conditions',
};

interface ContentPageProps {
  name: PageName;
  /** What the screen shows below the page. */
  children?: ReactNode;
}

/** A page that the marketplace writes. The copy of an earlier visit shows until the new one is there. */
export function ContentPage({ name, children }: ContentPageProps) {
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const { [name]: page, failedPage } = useSelector(settingsStateSelector);
  const load = () => dispatch(SettingsActions.requestPageData({ name, slug: slugs[name] }));
  const open = useEffectEvent(load);
  // Before the first frame, which would tell of the failure of an earlier visit.
  useLayoutEffect(() => void open(), [name]);
  return (
    <>
      {page ? (
        <RenderPageData pageData={page} isFollowed={children !== undefined} />
      ) : failedPage === name ? (
        <FailureNote onRetry={load} />
      ) : (
        <Spinner size="large" style={styles.loader} />
      )}
      {children}
    </>
  );
}

const styles = StyleSheet.create({ loader: { margin: 24 } });
