import { afterEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { navigate } from '#/core/navigation/navigation-service';
import { startApp } from '#/testing/app';
import { refusal, type Answer } from '#/testing/server';
import firstTimeSellStateSelector from './first-time-sell-selectors';
import { FirstSellActions, firstSellReducer } from './first-time-sell-slice';

vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ name: 'FirstTimeSell' }) },
}));
afterEach(() => {
  vi.clearAllMocks();
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

const [activate, profile] = ['POST api/Users/u1/activate-seller-account', 'GET api/Users/u1/profile'];
const start = (answers: Record<string, Answer>) =>
  startApp({ answers, user: { id: 'u1' }, slices: { firstTimeSell: firstSellReducer } });
const asSeller = { id: 'u1', seller: { id: 's1' } };

it.each<[string, Answer, Answer, error: string | null, opens: boolean]>([
  ['a new seller', {}, asSeller, null, true],
  [
    'a refused user',
    refusal(422, 'Verify your number first'),
    { id: 'u1' },
    'Verify your number first',
    false,
  ],
  // Selling needs the seller's id, which only the profile brings.
  ['a seller whose profile does not come', {}, refusal(500), null, false],
  ['somebody who sells already', refusal(422, 'You sell already'), asSeller, null, true],
])('tells %s how it went', async (_, activation, answer, errorMessage, opens) => {
  const { dispatch, read } = await start({ [activate]: activation, [profile]: answer });
  await dispatch(FirstSellActions.registerSeller());
  expect(read(firstTimeSellStateSelector)).toEqual({ isLoading: false, errorMessage });
  expect(vi.mocked(navigate).mock.calls).toEqual(opens ? [['CameraSellScreen']] : []);
  expect(flashMessages.all().length > 0).toBe(!opens && errorMessage === null);
});
