import { Fragment } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { VarkooDivider } from '#/components/basic';
import { SellCardChoice } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** The ways in which an item can reach its buyer, one of them chosen. */
export function ShippingMethodList() {
  const dispatch = useDispatch();
  const { shippingMethods, shipMethod, errorMessage } = useSelector(shippingOptionsStateSelector);
  return (
    <>
      {shippingMethods.length === 0 && errorMessage !== null && (
        <FailureNote onRetry={() => dispatch(ShippingOptionsActions.fetchShippingMethods())} />
      )}
      {shippingMethods.map((method) => (
        <Fragment key={method.id}>
          <SellCardChoice
            title={method.name}
            desc={method.description}
            info={method.name}
            selected={method.id === shipMethod?.id}
            hideTick={shippingMethods.length === 1}
            onPress={() => dispatch(ShippingOptionsActions.shippingType(method))}
          />
          <VarkooDivider noMargin />
        </Fragment>
      ))}
    </>
  );
}
