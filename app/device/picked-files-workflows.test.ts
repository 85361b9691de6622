import { afterEach, expect, it, vi } from 'vitest';
import { RootScreenActions } from '#/core/session/root-slice';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { notePicking } from '#/platform/picking';
import { startApp } from '#/testing/app';
import { refusal } from '#/testing/server';

const forgetPickedFiles = vi.hoisted(() => vi.fn(async () => undefined));
vi.mock('#/platform/picked-files', () => ({ forgetPickedFiles }));
afterEach(() => void forgetPickedFiles.mockClear());

const photo = { uri: 'http://phone/scratch.jpg', type: 'image/jpeg', name: 'scratch.jpg' };
const report = ProductDetailActions.reportProductRequest('u1', 'p1', 'Other', 'It is not his.', [photo]);

it.each([
  ['deletes picked files when their user logs out', [RootScreenActions.signOut()], 1],
  ['keeps those of a report that can be sent again', [report, RootScreenActions.signOut()], 0],
  ['keeps those of a user whose session ends by itself', [RootScreenActions.deactivateSignout()], 0],
])('%s', async (_, actions, times) => {
  const { dispatch } = await startApp({
    user: { id: 'u1' },
    answers: { 'GET scratch.jpg': 'bytes', 'POST api/Users/u1/product/p1/report': refusal(500) },
  });
  await dispatch();
  await vi.waitFor(() => expect(forgetPickedFiles).toHaveBeenCalledOnce());
  for (const action of actions) await dispatch(action);
  await dispatch();
  expect(forgetPickedFiles).toHaveBeenCalledTimes(1 + times);
});

it('keeps what the user has picked before it begins', async () => {
  notePicking(Promise.resolve());
  const { dispatch } = await startApp({ user: { id: 'u1' } });
  await dispatch();
  expect(forgetPickedFiles).not.toHaveBeenCalled();
});
