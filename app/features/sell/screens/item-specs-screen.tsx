import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Input } from '#/components/basic';
import { FooterButton } from '#/components/composite';
import { SelectBrandModal, SellSpecModal } from '#/components/feature';
import { adjustEvent } from '#/core/base/constants';
import { localText } from '#/core/local-name';
import { navigate } from '#/core/navigation/navigation-service';
import type { BrandRecord, SpecOption } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust, useFireAnalytics } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import { ItemSpecCard } from '#/features/sell/components/item-spec-card';
import { LeavePrompt } from '#/features/sell/components/leave-prompt';
import { StepPage } from '#/features/sell/components/step-page';
import { chosenValue } from '#/features/sell/state/chosen-value';
import itemSpecsStateSelector from '#/features/sell/state/item-specs-selectors';
import { SpecsActions, specsReducer } from '#/features/sell/state/item-specs-slice';
import { useLanguage } from '#/i18n/use-translation';

/** The brand sheet opens by itself once the step has slid in. */
const openingDelay = 650;
/** "next" rests for so long after a listed brand was picked. */
const brandHold = 2000;

/** True for a while after each `start`. */
function useHold(duration: number) {
  const [isHeld, setIsHeld] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const start = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsHeld(false), duration);
    setIsHeld(true);
  };
  return [isHeld, start] as const;
}

/** Asks for the brand, and for whatever else the marketplace wants to know of such an item: its size, its colour. */
export default function ItemSpecsScreen() {
  useSlice('itemSpecs', specsReducer);
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  const language = useLanguage();
  const {
    attributesLoading,
    brands,
    errorMessage,
    isLoading,
    isOtherBrandSelected,
    selectedBrand,
    specs,
    specSelected,
    viewAllPressed,
  } = useSelector(itemSpecsStateSelector);
  const [isBrandSheetOpen, setIsBrandSheetOpen] = useState(false);
  /** The place in `specs` of the attribute that is being answered. */
  const [place, setPlace] = useState(0);
  const [isSpecSheetOpen, setIsSpecSheetOpen] = useState(false);
  const [otherBrand, setOtherBrand] = useState('');
  const [isBrandHeld, holdBrand] = useHold(brandHold);

  useEffect(() => {
    webEngageLogEvent('Item Specs Sell Screen');
    const timer = setTimeout(() => setIsBrandSheetOpen(true), openingDelay);
    return () => clearTimeout(timer);
  }, []);
  // After each pick the sheet offers the brands of the category again.
  useEffect(() => {
    dispatch(SpecsActions.requestBrandSpecs());
  }, [dispatch, specs]);

  const pickBrand = (brand: BrandRecord) => {
    holdBrand();
    dispatch(SpecsActions.brandSelected(brand));
    fireEvent('sell_brand_pressed', { brand });
    setIsBrandSheetOpen(false);
  };
  const pickOtherBrand = () => {
    dispatch(SpecsActions.otherBrandSelected());
    fireEvent('sell_brand_other_or_home_business');
    setIsBrandSheetOpen(false);
  };
  const viewAllBrands = () => {
    dispatch(SpecsActions.requestAllBrandSpecs());
    fireEvent('sell_brand_view_all_pressed');
  };
  const answer = (option: SpecOption) => {
    const selectedSpec = chosenValue(specs[place], option);
    dispatch(SpecsActions.selectAttribute(selectedSpec, selectedSpec.attributeId, place));
    fireEvent('sell_specs_selected_before_pressing_next', { selectedSpec });
    setIsSpecSheetOpen(false);
  };
  const goOn = () => {
    useAdjust.trackEvent(adjustEvent.sell_spec_next);
    fireEvent('sell_spec_next_pressed');
    if (isOtherBrandSelected) {
      dispatch(SpecsActions.addGeneric(otherBrand));
      fireEvent('sell_other_brand_name_added', { otherBrand });
    }
    navigate('ConditionScreen');
  };

  const hasBrand = isOtherBrandSelected || (selectedBrand !== null && !isLoading && !isBrandHeld);
  const isAnswered = specs.every((_, index) => specSelected[index]);
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <FooterButton
          title="next"
          loading={attributesLoading || (isLoading && !isOtherBrandSelected)}
          disabled={!hasBrand || attributesLoading || !isAnswered}
          onPress={goOn}
        />
      }
    >
      <ItemSpecCard
        title="select_brand"
        selectedBrand={selectedBrand}
        onPress={() => setIsBrandSheetOpen(!isBrandSheetOpen)}
      />
      {isOtherBrandSelected && (
        <View style={styles.otherBrand}>
          <Input
            placeholder="enter_brand_name"
            intlType="sell"
            maxLength={20}
            value={otherBrand}
            onChangeText={setOtherBrand}
          />
        </View>
      )}
      {specs.map((spec, index) => (
        <ItemSpecCard
          key={spec.id}
          title={localText(spec.name, language)}
          selectedValue={specSelected[index]?.value}
          onPress={() => {
            setPlace(index);
            setIsSpecSheetOpen(true);
          }}
        />
      ))}
      <SelectBrandModal
        brandsData={brands}
        visible={isBrandSheetOpen}
        visibleFun={() => setIsBrandSheetOpen(false)}
        selectingBrand={pickBrand}
        selectingOtherBrand={pickOtherBrand}
        selectingViewAll={viewAllBrands}
        viewAllPressed={viewAllPressed}
        isLoading={isLoading}
        hasFailed={errorMessage !== null}
        onRetry={() =>
          dispatch(viewAllPressed ? SpecsActions.requestAllBrandSpecs() : SpecsActions.requestBrandSpecs())
        }
      />
      <SellSpecModal
        data={specs[place]}
        visible={isSpecSheetOpen}
        visibleFun={() => setIsSpecSheetOpen(false)}
        selectingAttribute={answer}
      />
      <LeavePrompt
        isSaving={isLoading}
        save={() => {
          fireEvent('sell_save_draft_item_specs');
          dispatch(SpecsActions.exitItemSpecs());
        }}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  otherBrand: { paddingVertical: 12, paddingHorizontal: 20 },
});
