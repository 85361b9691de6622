import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Image, Spinner } from '#/components/basic';
import { BottomSheet, FailureNote } from '#/components/composite';
import type { BoxSize } from '#/core/records';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { BoxSizeTexts } from './box-size-texts';
import { ChosenTick } from './chosen-tick';

interface BoxSizeModalProps {
  chosen: BoxSize | null | undefined;
  visible: boolean;
  visibleFun: () => void;
  selectFunc: (boxSize: BoxSize) => void;
}

/** Offers the boxes in which the marketplace delivers. They load with the step, before anybody opens the sheet. */
export function BoxSizeModal({ chosen, visible, visibleFun, selectFunc }: BoxSizeModalProps) {
  const dispatch = useDispatch();
  const { boxSizes, areBoxSizesLoading } = useSelector(shippingOptionsStateSelector);
  // No listing goes out without a box, so a sheet that opens without any asks for them again.
  const hasNone = boxSizes.length === 0;
  const isEmpty = visible && hasNone;
  useEffect(() => {
    dispatch(ShippingOptionsActions.fetchBoxSize());
  }, [dispatch]);
  useEffect(() => {
    if (isEmpty) dispatch(ShippingOptionsActions.fetchBoxSize());
  }, [dispatch, isEmpty]);
  return (
    <BottomSheet
      noSwipe
      visible={visible}
      visibleFun={visibleFun}
      title="box_size_title"
      intlType="sell"
      titleStyle={styles.title}
    >
      {hasNone && areBoxSizesLoading && <Spinner size="large" style={styles.loader} />}
      {hasNone && !areBoxSizesLoading && (
        <View style={styles.failure}>
          <FailureNote onRetry={() => dispatch(ShippingOptionsActions.fetchBoxSize())} />
        </View>
      )}
      <ScrollView role="radiogroup" style={styles.list}>
        {boxSizes.map((boxSize) => {
          const isChosen = boxSize.id === chosen?.id;
          return (
            <Pressable
              key={boxSize.id}
              role="radio"
              aria-checked={isChosen}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
              onPress={() => selectFunc(boxSize)}
            >
              <View style={styles.disc}>
                <Image source={boxSize.image} resizeMode="contain" style={styles.picture} />
              </View>
              <BoxSizeTexts boxSize={boxSize} style={styles.texts} />
              <ChosenTick isChosen={isChosen} />
            </Pressable>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { textTransform: 'capitalize' },
  loader: { paddingVertical: 24 },
  failure: { minHeight: 160 },
  list: { marginTop: 12 },
  row: {
    ...Mixins.rowBetween,
    gap: 14,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { opacity: 0.6 },
  disc: { ...Mixins.circle(64, Colors.lightGrey), overflow: 'hidden' },
  picture: { width: 64, height: 64 },
  texts: { flex: 1 },
});
