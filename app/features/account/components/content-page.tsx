import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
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

/** A page that the marketplace writes. The copy of an earlier visit shows until the new one is there. */
export function ContentPage({ name }: { name: PageName }) {
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const page = useSelector(settingsStateSelector)[name];
  useEffect(() => {
    dispatch(SettingsActions.requestPageData({ name, slug: slugs[name] }));
  }, [dispatch, name]);
  return <RenderPageData pageData={page} />;
}
