import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Spinner, T } from '#/components/basic';
import { BottomSheet, FailureNote, FormModalPicker } from '#/components/composite';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions } from '#/features/account/state/settings-slice';
import { selectedOrder } from '#/features/my-items/state/my-items-selectors';
import { orderDetailsStateSelector } from '#/features/my-items/state/order-details-selectors';
import { OrderDetailsActions } from '#/features/my-items/state/order-details-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { SectionTitle } from './order-sections';

interface ChoiceSheetProps {
  visible: boolean;
  visibleFun: () => void;
}

/** When the courier is to collect the parcel. */
export function OrderPickupSchedule() {
  const dispatch = useDispatch();
  const { pickupTimeSlots, arePickupSlotsLoading } = useSelector(settingsStateSelector);
  const { pickedUpTimeSelected: slot, orderActionLoader } = useSelector(orderDetailsStateSelector);
  const [isChoosing, setIsChoosing] = useState(false);
  const choose = () => {
    // The times may not have come when the page opened.
    if (pickupTimeSlots.length === 0 && !arePickupSlotsLoading) {
      dispatch(SettingsActions.requestPickupSlots());
    }
    setIsChoosing(true);
  };
  return (
    <View style={styles.section}>
      <SectionTitle title="preferred_time" />
      <FormModalPicker
        title="time"
        selectedValue={slot?.value}
        // The end of an answer that is on its way takes the chosen time away.
        disabled={orderActionLoader}
        onPress={choose}
      />
      {slot && <T title="pickedup_schedule" intlType="myitems" value={slot.value} />}
      <TimeOrderModal visible={isChoosing} visibleFun={() => setIsChoosing(false)} />
    </View>
  );
}

export function TimeOrderModal({ visible, visibleFun }: ChoiceSheetProps) {
  const dispatch = useDispatch();
  const { pickupTimeSlots, arePickupSlotsLoading } = useSelector(settingsStateSelector);
  const { pickedUpTimeSelected } = useSelector(orderDetailsStateSelector);
  const order = useSelector(selectedOrder);
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="time">
      {pickupTimeSlots.length === 0 && (
        <View style={styles.absent}>
          {arePickupSlotsLoading ? (
            <Spinner />
          ) : (
            <FailureNote onRetry={() => dispatch(SettingsActions.requestPickupSlots())} />
          )}
        </View>
      )}
      <ScrollView role="radiogroup">
        {pickupTimeSlots.map((slot) => (
          <Choice
            key={slot.value}
            text={slot.value}
            isChosen={slot.value === pickedUpTimeSelected?.value}
            onPress={() => {
              if (order) dispatch(OrderDetailsActions.orderPickupTimeSelected(slot, order.id));
              visibleFun();
            }}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const reasons = ['reason_1', 'reason_2'];

/** Asks why the seller rejects an order. The buyer reads the reason as it stands here. */
export function OrderRejectionModal({
  visible,
  visibleFun,
  submitFun,
}: ChoiceSheetProps & { submitFun: () => void }) {
  const dispatch = useDispatch();
  const t = useTranslation('myitems');
  const { reasonReject } = useSelector(orderDetailsStateSelector);
  const submit = () => {
    submitFun();
    visibleFun();
  };
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} aria-label={t('select_rejection_reason')}>
      <T
        role="heading"
        title="select_rejection_reason"
        intlType="myitems"
        size={18}
        textStyle={styles.question}
      />
      <View role="radiogroup" style={styles.reasons}>
        {reasons
          .map((key) => t(key))
          .map((reason) => (
            <Choice
              key={reason}
              text={reason}
              isChosen={reason === reasonReject}
              onPress={() => dispatch(OrderDetailsActions.orderRejectReason(reason))}
            />
          ))}
      </View>
      <Button title="submit" disabled={!reasonReject} onPress={submit} />
    </BottomSheet>
  );
}

interface ChoiceProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

const Choice = ({ text, isChosen, onPress }: ChoiceProps) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
    onPress={onPress}
  >
    <T isPlain title={text} textStyle={styles.text} />
    <Ionicons
      aria-hidden
      name="checkmark-circle-outline"
      size={moderateScale(21)}
      color={isChosen ? Colors.primaryColor : Colors.disabledGrey}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 20 },
  absent: { justifyContent: 'center', minHeight: 160 },
  question: { textAlign: 'center' },
  reasons: { marginVertical: 12 },
  choice: {
    ...Mixins.rowBetween,
    gap: 12,
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { opacity: 0.6 },
  text: { flexShrink: 1 },
});
