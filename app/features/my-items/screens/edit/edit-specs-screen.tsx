import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Input, NavHeaderLeft, Spinner } from '#/components/basic';
import { FooterButton, FormErrorMessage } from '#/components/composite';
import { SelectBrandModal, SellSpecModal } from '#/components/feature';
import { localText } from '#/core/local-name';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import type { BrandRecord, Named, SpecAttributeRecord, SpecOption } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { myItemsStateSelector } from '#/features/my-items/state/my-items-selectors';
import { ItemSpecCard } from '#/features/sell/components/item-spec-card';
import { StepPage } from '#/features/sell/components/step-page';
import { useMarketplaceAnswer } from '#/features/sell/components/use-marketplace-answer';
import { chosenValue } from '#/features/sell/state/chosen-value';
import itemSpecsStateSelector from '#/features/sell/state/item-specs-selectors';
import { SpecsActions, specsReducer } from '#/features/sell/state/item-specs-slice';
import sellSelectCategoryStateSelector from '#/features/sell/state/sell-select-category-selectors';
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
  const { newCategoryId } = useRoute<RouteProp<MyItemsRoutes, 'EditItemSpecsScreen'>>().params ?? {};
  const { item, isDraft } = useOwnItem();
  const { selectedAttributesMap } = useSelector(myItemsStateSelector);
  const { editLoading, editErrorMessage } = useSelector(itemSpecsStateSelector);
  const { moving } = useSelector(sellSelectCategoryStateSelector);
  // A new category begins with nothing: the item may still have the brand of the old one.
  const [old] = useState(newCategoryId ? null : item);
  const [brand, setBrand] = useState<Named | null>(old?.brand ?? null);
  const [isOtherBrand, setIsOtherBrand] = useState(Boolean(!old?.brand && old?.genericBrandName));
  const [otherBrand, setOtherBrand] = useState(old?.genericBrandName ?? '');
  const [values, setValues] = useState(old ? selectedAttributesMap : {});
  const [isNewBrand, setIsNewBrand] = useState(!old);
  const [hasAllBrands, setHasAllBrands] = useState(false);
  const [isBrandSheetOpen, setIsBrandSheetOpen] = useState(false);
  const [isSpecSheetOpen, setIsSpecSheetOpen] = useState(false);
  const [asked, setAsked] = useState<SpecAttributeRecord>();
  useHeader(!newCategoryId);
  // The loader and the message are for this visit.
  useLeaving(() => dispatch(SpecsActions.editDraftItemSuccess()));

  const categoryId = newCategoryId ?? item?.category?.id ?? item?.categoryId;
  const hasBrand = isOtherBrand || brand !== null;
  const brands = useMarketplaceAnswer('brands', hasAllBrands ? '' : (categoryId ?? ''));
  const attributes = useMarketplaceAnswer(
    'attributes',
    hasBrand && categoryId ? { categoryId, brandId: brand?.id } : null,
  );
  // Attributes that don't come are not asked for.
  const specs = attributes.data ?? [];

  /** Another brand asks for other values. Null stands for one that the marketplace doesn't know. */
  const pickBrand = (picked: BrandRecord | null) => {
    setBrand(picked);
    setIsOtherBrand(picked === null);
    setIsNewBrand(true);
    setValues({});
    setHasAllBrands(false);
    setIsBrandSheetOpen(false);
  };
  const answer = (option: SpecOption) => {
    if (!asked) return;
    setValues({ ...values, [asked.id]: { id: '', attribute: chosenValue(asked, option) } });
    setIsSpecSheetOpen(false);
  };
  const save = () => {
    const edit = isDraft ? SpecsActions.editDraftItem : SpecsActions.editListedItem;
    dispatch(
      edit({
        brandId: brand?.id ?? null,
        genericBrandName: isOtherBrand ? otherBrand : null,
        values: Object.values(values).map(({ attribute }) => attribute),
        isNewBrand,
      }),
    );
  };

  const isMoving = moving.some((id) => id === item?.id);
  const isWaiting = editLoading || attributes.isLoading || isMoving;
  const isAnswered = specs.every(({ id }) => values[id]);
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
            disabled={isWaiting || !isAnswered || !hasBrand}
            onPress={save}
          />
        </>
      }
    >
      <ItemSpecCard title="select_brand" selectedBrand={brand} onPress={() => setIsBrandSheetOpen(true)} />
      {isOtherBrand && (
        <View style={styles.otherBrand}>
          <Input
            placeholder="enter_brand_name"
            maxLength={20}
            value={otherBrand}
            onChangeText={setOtherBrand}
          />
        </View>
      )}
      {attributes.isLoading ? (
        <Spinner size="large" style={styles.loader} />
      ) : (
        specs.map((spec) => (
          <ItemSpecCard
            key={spec.id}
            title={localText(spec.name, language)}
            selectedValue={values[spec.id]?.attribute.value}
            onPress={() => {
              setAsked(spec);
              setIsSpecSheetOpen(true);
            }}
          />
        ))
      )}
      <SelectBrandModal
        brandsData={brands.data ?? []}
        visible={isBrandSheetOpen}
        visibleFun={() => setIsBrandSheetOpen(false)}
        selectingBrand={pickBrand}
        selectingOtherBrand={() => pickBrand(null)}
        selectingViewAll={() => (hasAllBrands && brands.hasFailed ? brands.retry() : setHasAllBrands(true))}
        viewAllPressed={hasAllBrands}
        isLoading={brands.isLoading}
        hasFailed={brands.hasFailed}
        onRetry={brands.retry}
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
