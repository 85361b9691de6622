import { Fragment, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Image, T, VarkooDivider } from '#/components/basic';
import type { PaymentMethod } from '#/core/records';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { CheckoutActions } from '#/features/checkout/state/checkout-slice';
import { quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { ChoiceRow } from './choice-row';
import { Section } from './section';

/** How the buyer pays. The first way is chosen until the buyer takes another one. */
export function CheckoutPaymentOption({ data }: { data: PaymentMethod[] }) {
  const dispatch = useDispatch();
  const { selectedPaymentMethod, isLocked } = useSelector(checkoutStateSelector);
  useEffect(() => {
    if (data.length > 0) dispatch(CheckoutActions.selectPaymentMethod(data[0]));
  }, [data, dispatch]);
  return (
    <Section title="payment_option">
      {data.map((method, index) => {
        const isChosen = method.id === selectedPaymentMethod?.id;
        return (
          <Fragment key={method.id}>
            {index > 0 && <VarkooDivider small noMargin />}
            <ChoiceRow
              role="radio"
              isChosen={isChosen}
              disabled={isLocked}
              onPress={() => !isChosen && dispatch(CheckoutActions.selectPaymentMethod(method))}
            >
              <Image source={method.image} resizeMode="contain" style={styles.picture} />
              <View style={styles.texts}>
                <T title={method.name} isPlain textStyle={Typography.style.subTextU()} />
                {method.description ? (
                  <T
                    title={method.description}
                    isPlain
                    color={quietTextColor}
                    textStyle={Typography.style.smallTextLight()}
                  />
                ) : null}
              </View>
            </ChoiceRow>
          </Fragment>
        );
      })}
    </Section>
  );
}

const styles = StyleSheet.create({
  picture: { width: 40, height: 30 },
  texts: { flex: 1, gap: 2 },
});
