import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner, VarkooDivider } from '#/components/basic';
import { FailureNote, SellCardChoice } from '#/components/composite';
import type { ShippingMethod } from '#/core/records';

interface ShippingMethodListProps {
  methods: ShippingMethod[];
  isLoading: boolean;
  hasFailed: boolean;
  chosen: ShippingMethod | null | undefined;
  onChoose: (method: ShippingMethod) => void;
  onRetry: () => void;
}

/** The ways in which an item can reach its buyer, one of them chosen. */
export function ShippingMethodList({
  methods,
  isLoading,
  hasFailed,
  chosen,
  onChoose,
  onRetry,
}: ShippingMethodListProps) {
  const isMissing = methods.length === 0;
  return (
    <>
      {isMissing && isLoading && <Spinner style={styles.loader} />}
      {isMissing && !isLoading && hasFailed && <FailureNote onRetry={onRetry} />}
      {methods.map((method) => (
        <Fragment key={method.id}>
          <SellCardChoice
            title={method.name}
            desc={method.description}
            info={method.name}
            selected={method.id === chosen?.id}
            hideTick={methods.length === 1}
            onPress={() => onChoose(method)}
          />
          <VarkooDivider noMargin />
        </Fragment>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ loader: { margin: 24 } });
