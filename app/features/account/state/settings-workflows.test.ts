import { expect, it } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { FaqEntry } from '#/core/records';
import { startApp } from '#/testing/app';
import { refusal, type Answer } from '#/testing/server';
import { settingsStateSelector } from './settings-selectors';
import { SettingsActions, settingsReducer } from './settings-slice';

async function start(answers: Record<string, Answer>) {
  const app = await startApp({ answers, slices: { settings: settingsReducer } });
  return { ...app, state: () => app.read(settingsStateSelector) };
}

const entry = (topic: string, question: string): FaqEntry => ({ topic, question, answer: '' });

it('keeps a page with its questions by topic, and an older copy when the next load fails', async () => {
  const faqs = [entry('A', '1'), entry('B', '2'), entry('A', '3')];
  const call = 'GET api/Settings/pages/slug/terms-&-conditions';
  const { dispatch, state, answers } = await start({ [call]: { content: '<p>Be kind</p>', faqs } });
  const request = SettingsActions.requestPageData({ name: 'termsAndCondition', slug: 'terms-&-conditions' });
  await dispatch(request);
  const page = {
    content: '<p>Be kind</p>',
    faqs: [
      { topic: 'A', content: [faqs[0], faqs[2]] },
      { topic: 'B', content: [faqs[1]] },
    ],
  };
  expect(state().termsAndCondition).toEqual(page);
  for (const failure of [refusal(500), {}]) {
    answers[call] = failure;
    await dispatch(request);
    expect(state()).toMatchObject({ termsAndCondition: page, failedPage: 'termsAndCondition' });
  }
});

it('lists the pages of the help centre, and asks again after a failure', async () => {
  const call = 'GET api/Settings/pages';
  const { dispatch, state, answers } = await start({ [call]: refusal(500) });
  const request = SettingsActions.requestAllPageData({ slug: 'Help-Centre', key: 'hepCenter' });
  await dispatch(request);
  expect(state()).toMatchObject({ hepCenter: null, helpCenterLoading: false, failedPage: 'hepCenter' });
  answers[call] = [{ slug: 'Help-Centre-Orders' }, { slug: 'help-centre-returns' }, { slug: 'faq' }, {}];
  await dispatch(request);
  expect(state()).toMatchObject({
    hepCenter: [{ slug: 'Help-Centre-Orders' }],
    helpCenterLoading: false,
    failedPage: null,
  });
});

it('says that there are no countries for as long as there are none', async () => {
  const call = 'GET api/Settings/countries';
  const { dispatch, state, answers } = await start({ [call]: refusal(500) });
  const messages = () => flashMessages.all().map(({ message, autoHide }) => ({ message, autoHide }));
  await dispatch(SettingsActions.countryListRequest('ar'));
  expect(messages()).toEqual([{ message: 'countries_unavailable', autoHide: false }]);
  expect(state()).toMatchObject({ countryList: [], isLoadingCountries: false });
  answers[call] = ({ query }) => [{ name: query.get('lang') }];
  await dispatch(SettingsActions.countryListRequest('ar'));
  expect(state().countryList).toEqual([{ name: 'ar' }]);
  expect(messages()).toEqual([]);
});
