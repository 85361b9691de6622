import { beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { resetNavigation } from '#/core/navigation/navigation-service';
import type { PickedMedia } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { KycRootSelector } from './kyc-selectors';
import { initialState, KYCActions, KYCReducer } from './kyc-slice';

vi.mock('#/core/navigation/navigation-service', () => ({
  resetNavigation: vi.fn(),
  navigateToPreviousStack: vi.fn(),
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ key: 'selfie' }),
    getRootState: () => ({ index: 0, routes: [{ key: 'kyc' }] }),
  },
}));

const kyc = 'api/Users/u1/kyc';
const photo = (name: string): PickedMedia => ({
  uri: 'data:image/jpeg;base64,AA',
  type: 'image/jpeg',
  name: `${name}.jpg`,
});
const picked = { idType: 'passport', frontDoc: photo('front'), backDoc: photo('back'), selfie: photo('me') };
const created = { id: 'new', submitted: false };

/** Somebody who has picked everything, before a marketplace that accepts it. `sides` lists the photos that came. */
async function start(answers: Record<string, Answer> = {}) {
  const sides: (string | null)[] = [];
  const app = await startApp({
    user: { id: 'u1' },
    slices: { KYC: KYCReducer },
    answers: {
      [`GET ${kyc}`]: { data: { id: 'new', submitted: true } },
      [`POST ${kyc}`]: created,
      [`POST ${kyc}/new/upload`]: ({ query }: { query: URLSearchParams }) =>
        void sides.push(query.get('type')),
      [`POST ${kyc}/new/submit`]: {},
      ...answers,
    },
  });
  await app.dispatch(
    KYCActions.setIdType('passport'),
    KYCActions.setDocsImage('frontDoc', picked.frontDoc),
    KYCActions.setDocsImage('backDoc', picked.backDoc),
    KYCActions.setSelfie(picked.selfie),
  );
  return { ...app, sides, state: () => app.read(KycRootSelector) };
}

beforeEach(() => {
  vi.mocked(resetNavigation).mockClear();
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

it.each([
  ['', {}],
  [', also when it can not be loaded again', { [`GET ${kyc}`]: refusal(500) }],
  [
    ', also when the answer to it got lost',
    { [`POST ${kyc}/new/submit`]: () => Promise.reject(new Error()) },
  ],
])('forgets the photos and shows the status of an accepted request%s', async (_, answers) => {
  const { dispatch, state, sides, bodies } = await start(answers);
  await dispatch(KYCActions.submitKycRequest());
  expect(bodies[`POST ${kyc}`]).toEqual({ type: 'passport' });
  expect(sides).toEqual(['front', 'back', 'selfie']);
  expect(state()).toEqual({
    ...initialState,
    KYCRequestId: 'new',
    KYCRequest: { data: { id: 'new', submitted: true } },
  });
  await vi.waitFor(
    () => expect(resetNavigation).toHaveBeenCalledExactlyOnceWith('KYCStatusScreen', 0),
    10_000,
  );
});

it.each([
  ['creation', kyc, 0],
  ['upload', `${kyc}/new/upload`, 3],
  ['submission', `${kyc}/new/submit`, 3],
])('keeps everything that was picked after a refused %s', async (step, call, uploads) => {
  const { dispatch, state, calls } = await start({ [`POST ${call}`]: refusal(422, 'Too dark') });
  await dispatch(KYCActions.submitKycRequest());
  expect(state()).toMatchObject({ ...picked, submitLoading: false });
  expect(calls.filter((name) => name.endsWith('/upload'))).toHaveLength(uploads);
  expect(calls.some((name) => name.endsWith('/submit'))).toBe(step === 'submission');
  expect(flashMessages.all()).toMatchObject([{ type: 'danger', message: 'Too dark' }]);
  expect(resetNavigation).not.toHaveBeenCalled();
});

it('sends what was picked when the user pressed', async () => {
  const late = later<object>();
  const { dispatch, bodies } = await start({ [`POST ${kyc}`]: late.wait });
  await dispatch(KYCActions.submitKycRequest(), KYCActions.setSelfie(photo('somebody else')));
  late.answer(created);
  await settled();
  // The selfie goes out last.
  expect(((bodies[`POST ${kyc}/new/upload`] as FormData).get('file') as File).name).toBe('me.jpg');
});

it('takes the photos away with their user', async () => {
  const late = later<object>();
  const { dispatch, state, sides } = await start({ [`POST ${kyc}`]: late.wait });
  await dispatch(KYCActions.submitKycRequest());
  await dispatch(RootScreenActions.deactivateSignout());
  late.answer(created);
  await settled();
  expect(state()).toEqual(initialState);
  expect(sides).toEqual([]);
});
