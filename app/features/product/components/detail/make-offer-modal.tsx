import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewInstance } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useCurrency } from '#/components/amount';
import { Button, Input, T } from '#/components/basic';
import { BottomSheet, FormErrorMessage } from '#/components/composite';
import { useAnswer } from '#/components/sheet-answers';
import type { StoreState } from '#/core/base/selectors';
import { selectIsCreatingOffer, selectIsMakeOfferLoading } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface Named {
  displayName?: string;
}

interface MakeOfferModalProps {
  visible: boolean;
  visibleFun: () => void;
  /** The seller's user record; the seller record's name stands in for a missing one. */
  userData?: Named | null;
  data?: Named | null;
  originalPrice: number;
  currencyCode?: string;
  /** Gets the price as it was typed, and 0 where nothing was. */
  makeOffer: (price: string | number) => void;
  /** Why the last offer was refused. */
  errorMessage?: string | null;
  /** The sheet stands in a conversation, whose offers leave it free to be closed. */
  isChatDetail?: boolean;
}

const isOpening = selectIsMakeOfferLoading();
const isCreating = selectIsCreatingOffer();
const isSending = (state: StoreState) => isOpening(state) || isCreating(state);

/** Proposes a price to the seller. The owner of the sheet sends the offer. */
export function MakeOfferModal({ visible, visibleFun, isChatDetail = false, ...offer }: MakeOfferModalProps) {
  const dispatch = useDispatch();
  const isLoading = useSelector(isSending);
  const close = () => {
    dispatch(SocketActions.resetOfferError());
    visibleFun();
  };
  return (
    <BottomSheet
      isKeyboardAvoidView
      propagateSwipe
      locked={isLoading && !isChatDetail}
      title="make_offer"
      intlType="product"
      titleStyle={Typography.style.standardBold()}
      visible={visible}
      visibleFun={close}
    >
      <Offer {...offer} isLoading={isLoading} />
    </BottomSheet>
  );
}

type OfferProps = Omit<MakeOfferModalProps, 'visible' | 'visibleFun' | 'isChatDetail'> & {
  isLoading: boolean;
};

function Offer({
  userData,
  data,
  originalPrice,
  currencyCode,
  makeOffer,
  errorMessage,
  isLoading,
}: OfferProps) {
  const currency = useCurrency(currencyCode);
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const [price, setPrice] = useAnswer('price', '');
  // The refusal of an earlier offer can come when its sheet has made way for this one.
  const [hasSent, setHasSent] = useState(false);
  const scrollView = useRef<ScrollViewInstance>(null);
  // Where the keyboard leaves no room for everything, the field and what is said about the price are in view.
  const showField = () => scrollView.current?.scrollToEnd({ animated: false });
  const send = () => {
    // A second tap can come before the button shows that it is busy.
    if (isSending(store.getState())) return;
    dispatch(SocketActions.resetOfferError());
    setHasSent(true);
    makeOffer(price || 0);
  };
  return (
    <View style={styles.body}>
      <ScrollView
        ref={scrollView}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        onLayout={showField}
        onContentSizeChange={showField}
      >
        <View style={styles.seller}>
          <T
            isPlain
            title={`@${userData?.displayName || (data?.displayName ?? '')}`}
            textStyle={Typography.weights.boldU()}
          />
          <T title="selling_it_for" intlType="chats" />
          <T
            title="money_dynamic"
            value={currency?.symbol}
            value2={originalPrice}
            textStyle={Typography.weights.boldU()}
          />
        </View>
        <T title="you_are_offering" intlType="product" />
        <Input
          placeholder="enter_your_price"
          intlType="product"
          keyboardType="decimal-pad"
          inputStyle={styles.price}
          value={price}
          onChangeText={setPrice}
        />
        <View style={styles.notes}>
          <Note>
            <Ionicons aria-hidden name="information-circle-outline" size={20} color={Colors.iconGrey} />
            <T title="your_price_cannot_be_less" intlType="product" size={12} textStyle={styles.hint} />
          </Note>
          {hasSent && errorMessage ? (
            <Note>
              <FormErrorMessage errorMessage={errorMessage} />
            </Note>
          ) : null}
        </View>
      </ScrollView>
      <View style={styles.space} />
      <Button title="send_offer" intlType="product" loading={isLoading} disabled={isLoading} onPress={send} />
    </View>
  );
}

const Note = ({ children }: { children: ReactNode }) => <View style={styles.note}>{children}</View>;

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  content: { alignItems: 'center', gap: 30, paddingTop: 30 },
  seller: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  price: { minWidth: 200, textAlign: 'center' },
  notes: { alignSelf: 'stretch', gap: 10, marginTop: -10 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 5,
    backgroundColor: Colors.lightGrey,
  },
  hint: { flexShrink: 1 },
  // It gives way before what can be scrolled does.
  space: { flexShrink: 1000, height: 30, minHeight: 12 },
});
