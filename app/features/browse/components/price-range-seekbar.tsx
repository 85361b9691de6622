import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T } from '#/components/basic';
import type { StoreState } from '#/core/base/selectors';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { selectPriceRange } from '#/features/browse/state/filter-selectors';
import { FilterActions, type PriceRange } from '#/features/browse/state/filter-slice';
import { useTranslation } from '#/i18n/use-translation';
import { largestTightLetters } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { fullRange, PriceSlider } from './price-slider';

const chosenRange = selectPriceRange();
const symbolOf = (state: StoreState) => prefrencesRootSelector(state).selectedCountry?.currency?.[0]?.symbol;

/** Lets the user choose between which prices the products are. */
export function PriceRangeSeekbar() {
  const dispatch = useDispatch();
  const t = useTranslation();
  const chosen = useSelector(chosenRange);
  const symbol = useSelector(symbolOf);
  const [moving, setMoving] = useState<PriceRange | null>(null);

  const format = (price: number) => t('money_dynamic', { value: price, value2: symbol });
  const [low, high] = chosen ?? moving ?? fullRange;
  return (
    <View>
      <T title="price_range" intlType="filter" color={Colors.black} textStyle={styles.title} />
      <View style={styles.band}>
        <View style={styles.low}>
          <T title={format(low)} isPlain numberOfLines={1} maxFontSizeMultiplier={largestTightLetters} />
        </View>
        <PriceSlider
          range={moving ?? chosen ?? fullRange}
          format={format}
          onMove={setMoving}
          onRelease={(range) => {
            setMoving(null);
            dispatch(FilterActions.setPriceRange(range));
          }}
        />
        <View style={styles.high}>
          <T title={format(high)} isPlain numberOfLines={1} maxFontSizeMultiplier={largestTightLetters} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 10, paddingVertical: 16 },
  band: {
    ...Mixins.rowBetween,
    paddingVertical: 12,
    paddingHorizontal: 10,
    backgroundColor: Colors.lightGrey,
  },
  // At the edges, where no thumb covers them.
  low: { flex: 1, alignItems: 'flex-start' },
  high: { flex: 1, alignItems: 'flex-end' },
});
