import { useEffectEvent, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Spinner } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { later } from '#/components/later';
import { useSlice } from '#/core/store/use-slice';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer, type PageName } from '#/features/account/state/settings-slice';

/** The marketplace's names for its pages. */
const slugs: Record<PageName, string> = {
  aboutApp: 'about-varkoo',
  faq: 'frequenty-asked-questions',
  privacyPolicy: 'privacy-policy',
  termsAndCondition: 'terms-&-conditions',
};

const Waiting = () => <Spinner size="large" style={styles.loader} />;

/** Reading a page takes a large script. All of the page comes with it, or its text would push the rest down. */
const PageData = later(
  async () => ({ default: (await import('./render-page-data')).RenderPageData }),
  Waiting,
);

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
  if (page) return <PageData pageData={page}>{children}</PageData>;
  if (failedPage !== name) return <Waiting />;
  return (
    <>
      <FailureNote onRetry={load} />
      {children}
    </>
  );
}

const styles = StyleSheet.create({ loader: { margin: 24 } });
