import { useDispatch, useSelector } from 'react-redux';
import { SuccessModal } from '#/components/composite';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** Tells how sending the listing goes, or saving it as a draft. Only a failure can be swiped away. */
export function SubmissionSheet() {
  const dispatch = useDispatch();
  const { successModalBool, isLoading, failedTrigger, submitErrorMessage, isDraft } = useSelector(
    shippingOptionsStateSelector,
  );
  const hasFailed = failedTrigger && !isLoading;
  const outcome = isDraft ? 'success_draft' : 'success_selling';
  return (
    <SuccessModal
      visible={successModalBool}
      loading={isLoading}
      failed={hasFailed}
      failedMessages={submitErrorMessage}
      title={isLoading ? 'loading_sell' : outcome}
      intlType="sell"
      swipeDirection={hasFailed ? undefined : null}
      visibleFun={() => {
        if (!isLoading) dispatch(ShippingOptionsActions.hideSuccessModal());
      }}
      // Nothing has been typed yet, whatever price was typed for an earlier listing.
      action={() => {
        dispatch(ShippingOptionsActions.setOriginalPrice(''));
        dispatch(ShippingOptionsActions.salePrice(''));
      }}
    />
  );
}
