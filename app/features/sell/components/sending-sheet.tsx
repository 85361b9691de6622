import { useEffect } from 'react';
import { useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { SuccessModal } from '#/components/composite';
import { useInFront } from '#/components/use-in-front';
import { navigateToPreviousStack } from '#/core/navigation/navigation-service';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import { ConditionActions } from '#/features/sell/state/condition-slice';
import itemNameStateSelector from '#/features/sell/state/item-name-selectors';
import { ItemNameActions } from '#/features/sell/state/item-name-slice';
import itemSpecsStateSelector from '#/features/sell/state/item-specs-selectors';
import { SpecsActions } from '#/features/sell/state/item-specs-slice';
import { isFinished } from '#/features/sell/state/send-item';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/**
 * Tells how sending the item goes, as a listing or as a draft. It covers every step of the flow, since a browser's back
 * button leads to earlier ones: nothing can be changed about an item that is on its way. The page that a notification has
 * opened above the flow stays free.
 */
export function SendingSheet() {
  const dispatch = useDispatch();
  const { key: flow } = useRoute();
  const isInFront = useInFront();
  const lastStep = useSelector(shippingOptionsStateSelector);
  const earlierSteps = [
    useSelector(itemSpecsStateSelector),
    useSelector(conditionStateSelector),
    useSelector(itemNameStateSelector),
  ];
  const earlier = earlierSteps.find(({ successModalBool }) => successModalBool);
  const { successModalBool, isLoading } = earlier ?? lastStep;
  const hasFailed = !earlier && lastStep.failedTrigger && !isLoading;
  const outcome = earlier || lastStep.isDraft ? 'success_draft' : 'success_selling';

  useEffect(() => {
    if (isInFront && isFinished(flow)) navigateToPreviousStack();
  }, [isInFront, flow]);
  // The sheet ends with the flow, though the item may still be on its way: the steps serve the next one, too.
  useEffect(
    () => () => {
      dispatch(SpecsActions.closeSuccessModal());
      dispatch(ConditionActions.closeSuccessModalCondition());
      dispatch(ItemNameActions.closeSuccessModalItemName());
      dispatch(ShippingOptionsActions.finishSellingForm());
    },
    [dispatch],
  );
  return (
    <SuccessModal
      visible={successModalBool}
      loading={isLoading}
      failed={hasFailed}
      failedMessages={hasFailed ? lastStep.submitErrorMessage : null}
      title={isLoading ? 'loading_sell' : outcome}
      intlType="sell"
      // Only a failure can be swiped away.
      swipeDirection={hasFailed ? undefined : null}
      visibleFun={() => {
        if (!isLoading) dispatch(ShippingOptionsActions.hideSuccessModal());
      }}
    />
  );
}
