import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { VarkooDivider } from '#/components/basic';
import { SellCardChoice } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import { Spinner } from '#/components/spinner';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** The ways in which an item can reach its buyer, one of them chosen. */
export function ShippingMethodList() {
  const dispatch = useDispatch();
  const { shippingMethods, shipMethod, isLoading, errorMessage } = useSelector(shippingOptionsStateSelector);
  const isMissing = shippingMethods.length === 0;
  return (
    <>
      {isMissing && isLoading && <Spinner style={styles.loader} />}
      {isMissing && !isLoading && errorMessage !== null && (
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

const styles = StyleSheet.create({ loader: { margin: 24 } });
