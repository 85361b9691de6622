/*
 * Checks the reducer alone, by folding actions over the initial state.
 */
import { expect, it } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import type { ProductRecord } from '#/core/records';
import { ProductDetailActions as Actions, initialState, productDetailReducer } from './product-detail-slice';

const product = (id: string) => ({ id }) as ProductRecord;
const after = (...actions: AnyAction[]) => actions.reduce(productDetailReducer, initialState);

it('shows the product below again, without the strips of the one that was left', () => {
  const state = after(
    Actions.productDetailListSuccess(product('a')),
    Actions.productDetailLocalPush(product('b')),
    Actions.relatedProductRequestSuccess([product('a'), product('b'), product('c')]),
    Actions.pausingVideo(false),
  );
  // "b" is on top and drops out of its own strip; "a" stays, though its page is open below.
  expect(state.relatedProductList).toEqual([product('a'), product('c')]);

  const left = productDetailReducer(state, Actions.productDetailsPop());
  // The initial pauseVideo is true, so the false here proves that going back keeps the player's
  // state.
  expect(left).toEqual({ ...initialState, productDetailStack: [product('a')], pauseVideo: false });
});

it('shows a failure only where it is asked to, and survives one without a text', () => {
  expect(after(Actions.productDetailRequestFail('Gone', true))).toMatchObject({ message: 'Gone' });
  expect(after(Actions.productDetailRequestFail('Gone'))).toMatchObject({
    errorMessage: 'Gone',
    message: null,
  });
  // The missing text becomes null in the reducer, for errorMessage and message alike, which leaves
  // the initial state.
  expect(after(Actions.productDetailRequestFail(undefined, true))).toEqual(initialState);
});
