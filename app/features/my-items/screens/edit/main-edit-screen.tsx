import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { NavHeaderLeft } from '#/components/basic';
import { FooterButton, FormErrorMessage, VarkoAlert } from '#/components/composite';
import { useCurrency } from '#/components/amount';
import { itemsOf } from '#/core/base/items-of';
import { navigate } from '#/core/navigation/navigation-service';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import { productListingSelector } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { AbsentRecord } from '#/features/my-items/components/absent-record';
import { completeness, isReady } from '#/features/my-items/components/edit/completeness';
import {
  ItemButtonEdit,
  type ItemButtonEditProps,
} from '#/features/my-items/components/edit/item-button-edit';
import { useLinkedRecord } from '#/features/my-items/components/use-linked-record';
import { myDraftsReducer } from '#/features/my-items/state/my-drafts-slice';
import { myItemsStateSelector, selectedListing } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { myItemsListReducer } from '#/features/my-items/state/my-list-items-slice';
import { StepPage } from '#/features/sell/components/step-page';
import { useMarketplaceAnswer } from '#/features/sell/components/use-marketplace-answer';
import sellSelectCategoryStateSelector from '#/features/sell/state/sell-select-category-selectors';
import { shippingOptionsReducer } from '#/features/sell/state/shipping-options-slice';

const listingSettings = productListingSelector();

/** The item that the page is about, once it is there. Another one can have become the current item since. */
function useEditedItem() {
  const dispatch = useDispatch();
  const { itemId, meta, isPicked } = useRoute<RouteProp<MyItemsRoutes, 'EditItem'>>().params ?? {};
  const current = useSelector(selectedListing);
  const isCurrent = current !== null && (itemId === undefined || current.id === itemId);
  const isLinked = meta === 'draft' || meta === 'listed';
  const link = useLinkedRecord({
    id: isLinked ? itemId : undefined,
    isCurrent,
    isPicked,
    load: () => {
      if (!itemId) return;
      dispatch(
        meta === 'draft' ? MyItemsActions.fetchSingleDraft(itemId) : MyItemsActions.fetchSingleList(itemId),
      );
    },
  });
  const { singleItemLoader, discarding } = useSelector(myItemsStateSelector);
  // While the page closes, it stays as it was.
  const isDiscarding = useIsFocused() && discarding.some((id) => id === current?.id);
  return { item: isCurrent && !singleItemLoader && !isDiscarding ? current : null, link };
}

/** Asks before the seller leaves a listing whose changes nobody has submitted. "yes" drops them. */
function useWayBack(hasChanges: boolean) {
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: ({ canGoBack }: { canGoBack?: boolean }) => (
        <NavHeaderLeft
          canGoBack={canGoBack}
          title="edit_item"
          onBackPress={hasChanges ? () => setIsAsking(true) : undefined}
        />
      ),
    });
  }, [navigation, hasChanges]);
  return { isAsking, close: () => setIsAsking(false), leave: () => navigation.goBack() };
}

/** Everything that a seller can change about an item, and the button that hands it to the reviewers. */
export default function MainEditScreen() {
  useSlice('myItems', myItemsReducer);
  useSlice('myListItems', myItemsListReducer);
  useSlice('myDrafts', myDraftsReducer);
  useSlice('shippingOptions', shippingOptionsReducer);
  const dispatch = useDispatch();
  const { item, link } = useEditedItem();
  const { selectedAutoTitle, submitEditDraftLoader, submitUpdatesButtonLoader, submitUpdatesErrorMessage } =
    useSelector(myItemsStateSelector);
  const { moving } = useSelector(sellSelectCategoryStateSelector);
  const minimumImages = useSelector(listingSettings)?.minimumImages || 1;
  const currency = useCurrency(item?.currency);
  const [isCategoryAsked, setIsCategoryAsked] = useState(false);
  const way = useWayBack(item?.updates?.status === 'not-submitted');

  const specs = useMarketplaceAnswer(
    'attributes',
    item?.draft && item.category ? { categoryId: item.category.id, brandId: item.brand?.id } : null,
  );

  if (!item) return <AbsentRecord link={link} unknown="unknown_item" />;
  const sides = completeness(item, { minimumImages, specSize: specs.data?.length });
  const rows: (ItemButtonEditProps | false | undefined)[] = [
    {
      title: 'photos_videos',
      intlValue: minimumImages,
      images: [...itemsOf(item.images), (item.video && item.videoThumbnail) || ''].filter(Boolean),
      validate: sides.photos,
      onPress: () => navigate('EditCameraSellScreen'),
    },
    item.draft && {
      title: 'categories',
      value: item.category?.name,
      validate: sides.category,
      onPress: () => setIsCategoryAsked(true),
    },
    item.draft && {
      title: 'brands_specification',
      value: selectedAutoTitle || item.brand?.name || item.genericBrandName || 'Other',
      validate: sides.specs,
      onPress: () => navigate('EditItemSpecsScreen'),
    },
    {
      title: 'condition',
      value: item.itemCondition?.name,
      validate: sides.condition,
      onPress: () => navigate('EditConditionScreen'),
    },
    {
      title: 'itemname_description',
      value: item.title,
      validate: sides.texts,
      onPress: () => navigate('EditItemInfoScreen'),
    },
    {
      title: 'shipping_pricing_pickup_address',
      moneyValue: Number(item.salePrice ?? Number.NaN).toFixed(currency?.digitsAfterDecimal),
      currencyValue: currency?.code,
      validate: sides.delivery,
      onPress: () => navigate('EditShippingOptionsScreen'),
    },
  ];
  // It still has the brand and the answers of the old category.
  const isMoving = moving.includes(item.id);
  const isRefused = Boolean(item.rejected && item.rejectionReason);
  const submitUpdates = () =>
    dispatch(isRefused ? MyItemsActions.submitRejectEditValues() : MyItemsActions.submitNewEditValues());
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <>
          {submitUpdatesErrorMessage && (
            <FormErrorMessage
              errorMessage={submitUpdatesErrorMessage}
              isSending={submitEditDraftLoader || submitUpdatesButtonLoader}
              size={14}
              errorStyle={styles.error}
            />
          )}
          {item.draft ? (
            <FooterButton
              title="submit_draft"
              intlType="myitems"
              loading={submitEditDraftLoader}
              disabled={submitEditDraftLoader || isMoving || specs.isLoading || !isReady(item, sides)}
              onPress={() => dispatch(MyItemsActions.editSubmitDraft())}
            />
          ) : (
            <FooterButton
              title="submit_updates"
              intlType="myitems"
              loading={submitUpdatesButtonLoader}
              disabled={
                submitUpdatesButtonLoader ||
                !isReady(item, sides) ||
                (!isRefused && item.updates?.status === 'up-to-date')
              }
              onPress={submitUpdates}
            />
          )}
        </>
      }
    >
      {rows.map((row) => row && <ItemButtonEdit key={row.title} {...row} />)}
      <VarkoAlert
        message="leave_edit_form"
        intlType="myitems"
        visible={way.isAsking}
        visibleFun={way.close}
        onYesPress={() => {
          dispatch(MyItemsActions.discardEditChanges());
          way.leave();
        }}
      />
      <VarkoAlert
        message="editing_category_alert"
        intlType="myitems"
        visible={isCategoryAsked}
        visibleFun={() => setIsCategoryAsked(false)}
        onYesPress={() => navigate('EditSelectCategoryScreen')}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  error: { marginBottom: 12 },
});
