import { useEffect, useState } from 'react';
import { LayoutAnimation, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Amount } from '#/components/amount';
import { ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { FooterButton, FormErrorMessage, SuccessModal } from '#/components/composite';
import { adjustEvent, PROMOTION_PERIOD_DURATION } from '#/core/base/constants';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/hooks';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { promoteStateSelector } from '#/features/my-items/state/promote-selectors';
import { PromotionActions, promoteReducer } from '#/features/my-items/state/promote-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** By how many percent a price can be lowered. */
const discounts = [5, 10, 15, 20];

/** The same time, some calendar months later. */
function monthsAfter(start: Date, months: number) {
  const end = new Date(start);
  end.setMonth(end.getMonth() + months);
  return end;
}

/** The seller lowers the price of a listing, which then moves up in the search. */
export default function PromoteScreen() {
  useSlice('promote', promoteReducer);
  const dispatch = useDispatch();
  const { item: listing } = useOwnItem();
  const { promoteItemLoader, promoteItemErrorMessage, promoteSuccessModal } =
    useSelector(promoteStateSelector);
  const [percent, setPercent] = useState(discounts[0]);
  /** What the slice tells can still be about another listing, until this one is sent. */
  const [isSent, setIsSent] = useState(false);
  /** The screen closes by itself a moment after the success. Until then, nothing can be sent again. */
  const [isDone, setIsDone] = useState(false);
  if (isSent && promoteSuccessModal && !isDone) setIsDone(true);
  useEffect(() => () => void dispatch(PromotionActions.hidePromoteSuccessModal()), [dispatch]);

  const earning = listing?.price ?? Number.NaN;
  const discount = (earning * percent) / 100;
  const choose = (chosen: number) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setPercent(chosen);
  };
  const promote = () => {
    const start = new Date();
    const end = monthsAfter(start, PROMOTION_PERIOD_DURATION);
    useAdjust.trackEvent(adjustEvent.complete_promotion);
    setIsSent(true);
    dispatch(
      PromotionActions.promoteItem(
        percent,
        'users_who_liked_the_product',
        start.toISOString(),
        end.toISOString(),
      ),
    );
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <T title="add_discount_message" intlType="myitems" textStyle={styles.message} />
        <View style={styles.discounts}>
          <T title="select_discount" />
          <View style={styles.bar} />
          <View role="radiogroup" style={styles.options}>
            {discounts.map((option) => (
              <Pressable
                key={option}
                role="radio"
                aria-checked={option === percent}
                style={[styles.option, option === percent && styles.chosen]}
                onPress={() => choose(option)}
              >
                <T
                  isPlain
                  title={`-${option}%`}
                  textStyle={option === percent ? Typography.style.header1() : Typography.style.standardU()}
                />
              </Pressable>
            ))}
          </View>
        </View>
        <VarkooDivider noMargin marginStyle={styles.divider} />
        <Line title="your_earning" amount={earning} currency={listing?.currency} />
        <Line title="discount" value={percent} amount={discount} currency={listing?.currency} />
        <Line
          isBold
          title="earning_after_discount"
          amount={earning - discount}
          currency={listing?.currency}
        />
        {isSent && promoteItemErrorMessage && <FormErrorMessage errorMessage={promoteItemErrorMessage} />}
      </ScrollView>
      <FooterButton
        title="promote"
        disabled={!listing || promoteItemLoader || isDone}
        loading={promoteItemLoader}
        footerButtonStyle={styles.foot}
        onPress={promote}
      />
      <SuccessModal visible={isSent && promoteSuccessModal} title="promotion_done" />
    </ScrolledContainer>
  );
}

interface LineProps {
  title: string;
  value?: number;
  amount: number;
  currency?: string;
  isBold?: boolean;
}

const Line = ({ title, value, amount, currency, isBold = false }: LineProps) => {
  const look = isBold ? Typography.style.standardBold() : Typography.style.standardU();
  return (
    <View style={styles.line}>
      <T title={title} intlType="myitems" value={value} textStyle={[look, styles.label]} />
      <Amount price={amount} currencyCode={currency} textStyle={look} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  content: { gap: 8, paddingVertical: 16 },
  message: { textAlign: 'center', paddingHorizontal: 20 },
  discounts: { ...Mixins.rowStart, gap: 12, paddingHorizontal: 20, paddingVertical: 12 },
  bar: { width: 1, height: 32, backgroundColor: Colors.verticalLineColor },
  options: { ...Mixins.rowBetween, flex: 1 },
  option: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 48,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  chosen: { borderColor: Colors.primaryColor },
  divider: { marginVertical: 10 },
  line: { ...Mixins.rowBetween, gap: 16, minHeight: 40, paddingHorizontal: 20 },
  label: { flexShrink: 1, textTransform: 'capitalize' },
  foot: { flexGrow: 0, paddingVertical: 12, paddingHorizontal: 20 },
});
