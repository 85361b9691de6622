import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Input, NavHeaderLeft } from '#/components/basic';
import { FooterButton, FormErrorMessage } from '#/components/composite';
import { SelectBrandModal, SellSpecModal } from '#/components/feature';
import { Spinner } from '#/components/spinner';
import { localText } from '#/core/local-name';
import type { BrandRecord, SpecAttributeRecord, SpecOption } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { myItemsStateSelector } from '#/features/my-items/state/my-items-selectors';
import { ItemSpecCard } from '#/features/sell/components/item-spec-card';
import { StepPage } from '#/features/sell/components/step-page';
import { chosenValue } from '#/features/sell/state/chosen-value';
import itemSpecsStateSelector from '#/features/sell/state/item-specs-selectors';
import { SpecsActions, specsReducer } from '#/features/sell/state/item-specs-slice';
import { newCategoryOf } from '#/features/sell/state/new-category';
import { useLanguage } from '#/i18n/use-translation';

/** After a change of category the header offers no way back: the item needs a brand that fits its new category. */
function useHeader(hasWayBack: boolean) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <NavHeaderLeft canGoBack={hasWayBack} title="item_info" />,
    });
  }, [navigation, hasWayBack]);
}

/** Changes the brand of a stored item, and what else the marketplace wants to know of it. */
export default function EditSpecsScreen() {
  useSlice('itemSpecs', specsReducer);
  const dispatch = useDispatch();
  const language = useLanguage();
  const { item, isDraft } = useOwnItem();
  const { selectedAttributes, selectedAttributesMap } = useSelector(myItemsStateSelector);
  const {
    brands,
    specs,
    attributesLoading,
    isOtherBrandSelected,
    editSelectedBrand,
    editLoading,
    editErrorMessage,
    newCategory,
    specSelectedMap,
  } = useSelector(itemSpecsStateSelector);
  const newCategoryId = useSelector(newCategoryOf);
  const [isNewCategory] = useState(newCategoryId !== undefined);
  const [isBrandSheetOpen, setIsBrandSheetOpen] = useState(false);
  const [isSpecSheetOpen, setIsSpecSheetOpen] = useState(false);
  const [asked, setAsked] = useState<SpecAttributeRecord>();
  const [otherBrand, setOtherBrand] = useState(item?.genericBrandName ?? '');
  const categoryId = newCategoryId ?? item?.categoryId ?? '';
  useHeader(!isNewCategory);

  const start = useEffectEvent(() => {
    dispatch(SpecsActions.readyMapAttribute(selectedAttributesMap));
    if (isNewCategory) return;
    if (item?.brand) dispatch(SpecsActions.editBrandSelected(item.brand, categoryId));
    else if (item?.genericBrandName) dispatch(SpecsActions.editOtherBrandSelected(categoryId));
  });
  // Before the first frame, which would otherwise show the brand of another item.
  useLayoutEffect(() => start(), []);
  // After each pick the sheet offers the brands of the category again.
  useEffect(() => {
    dispatch(SpecsActions.requestEditBrands());
  }, [dispatch, specs]);

  /** Another brand asks for other values: the next save deletes the stored ones. */
  const dropValues = () => {
    dispatch(SpecsActions.clearSpec(selectedAttributes.map(({ attribute }) => attribute.attributeId)));
    setIsBrandSheetOpen(false);
  };
  const pickBrand = (brand: BrandRecord) => {
    dispatch(SpecsActions.editBrandSelected(brand, categoryId));
    dropValues();
  };
  const pickOtherBrand = () => {
    dispatch(SpecsActions.editOtherBrandSelected(categoryId));
    dropValues();
  };
  const answer = (option: SpecOption) => {
    if (!asked) return;
    const attribute = chosenValue(asked, option);
    dispatch(SpecsActions.selectEditAttribute({ id: '', attribute }, '', asked.id));
    setIsSpecSheetOpen(false);
  };
  const save = () => {
    if (isOtherBrandSelected) dispatch(SpecsActions.addGeneric(otherBrand));
    dispatch(isDraft ? SpecsActions.editDraftItem() : SpecsActions.editListedItem());
  };

  const isCategoryWaiting = newCategory !== null && newCategory.itemId === item?.id;
  const isWaiting = editLoading || attributesLoading || isCategoryWaiting;
  const isAnswered = specs.every(({ id }) => specSelectedMap[id]);
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <>
          {editErrorMessage && (
            <FormErrorMessage errorMessage={editErrorMessage} size={14} errorStyle={styles.error} />
          )}
          <FooterButton
            title="save"
            loading={isWaiting}
            disabled={isWaiting || !isAnswered || !(isOtherBrandSelected || editSelectedBrand)}
            onPress={save}
          />
        </>
      }
    >
      <ItemSpecCard
        title="select_brand"
        selectedBrand={editSelectedBrand}
        onPress={() => setIsBrandSheetOpen(true)}
      />
      {isOtherBrandSelected && (
        <View style={styles.otherBrand}>
          <Input
            placeholder="enter_brand_name"
            maxLength={20}
            value={otherBrand}
            onChangeText={setOtherBrand}
          />
        </View>
      )}
      {attributesLoading ? (
        <Spinner size="large" style={styles.loader} />
      ) : (
        specs.map((spec) => (
          <ItemSpecCard
            key={spec.id}
            title={localText(spec.name, language)}
            selectedValue={specSelectedMap[spec.id]?.attribute.value}
            onPress={() => {
              setAsked(spec);
              setIsSpecSheetOpen(true);
            }}
          />
        ))
      )}
      <SelectBrandModal
        brandsData={brands}
        visible={isBrandSheetOpen}
        visibleFun={() => setIsBrandSheetOpen(false)}
        selectingBrand={pickBrand}
        selectingOtherBrand={pickOtherBrand}
        selectingViewAll={() => dispatch(SpecsActions.requestAllBrandSpecs())}
      />
      <SellSpecModal
        data={asked}
        visible={isSpecSheetOpen}
        visibleFun={() => setIsSpecSheetOpen(false)}
        selectingAttribute={answer}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  error: { marginBottom: 12 },
  otherBrand: { paddingVertical: 12, paddingHorizontal: 20 },
  loader: { marginTop: 40 },
});
