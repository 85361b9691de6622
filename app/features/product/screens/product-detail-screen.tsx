import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, T } from '#/components/basic';
import { FailureNote, MoreOptionModal, SliceMessage } from '#/components/composite';
import {
  ItemConditionModal,
  ItemDescriptionModal,
  MakeOfferModal,
  ReportProductModal,
} from '#/components/feature';
import { SafePage } from '#/components/safe-page';
import { navigateToLogin } from '#/core/navigation/navigate-to-login';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { ProductRecord } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { socketStateSelector } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { BottomSection } from '#/features/product/components/detail/bottom-section';
import { ProductHeaderButtons } from '#/features/product/components/detail/product-header-buttons';
import { conversationAbout } from '#/features/product/state/conversation-about';
import { priceToPay } from '#/features/product/state/price-to-pay';
import {
  productDetailRootSelector,
  productDetailStateSelector,
} from '#/features/product/state/product-detail-selectors';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { Mixins } from '#/theme/mixins';
import { ProductPageBody } from './product-page-body';
import { useProductPage } from './use-product-page';

/** The page on which people decide to buy. */
export default function ProductDetail() {
  const { params } = useRoute<RouteProp<MainRoutes, 'ProductDetail'>>();
  const { product, isInFront, isOnTop } = useProductPage(params?.productId);
  const { isLoading, message } = useSelector(productDetailStateSelector);
  return (
    <SafePage>
      {product ? (
        <Page product={product} isOnTop={isOnTop} />
      ) : (
        !isLoading && !message && <NoProduct productId={params?.productId} />
      )}
      <Loader backgroundVisible isVisible={isInFront && isLoading} />
      <SliceMessage
        slice={productDetailRootSelector}
        reset={ProductDetailActions.resetMessage}
        intlType="product"
      />
    </SafePage>
  );
}

/** What stays of a failure once its message is dismissed. */
function NoProduct({ productId }: { productId?: string }) {
  const dispatch = useDispatch();
  const { errorMessage } = useSelector(productDetailStateSelector);
  const isUnknown = productId === undefined || errorMessage === 'product_details_not_found';
  return isUnknown ? (
    <View style={styles.noProduct}>
      <T title="product_details_not_found" intlType="product" size={16} />
    </View>
  ) : (
    <FailureNote onRetry={() => dispatch(ProductDetailActions.productDetailListRequest(productId))} />
  );
}

type Sheet = 'offer' | 'condition' | 'description' | 'report' | 'options';

function Page({ product, isOnTop }: { product: ProductRecord; isOnTop: boolean }) {
  const navigation = useNavigation();
  const viewerId = useViewerId();
  const [sheet, setSheet] = useState<Sheet>();
  const close = () => setSheet(undefined);
  // The choice takes a moment, in which the user may have gone on to another page.
  const openReport = () => navigation.isFocused() && setSheet('report');
  useLayoutEffect(() => {
    const buttons = () => <ProductHeaderButtons product={product} openOptions={() => setSheet('options')} />;
    navigation.setOptions({ headerRight: buttons });
  }, [navigation, product]);
  return (
    <>
      <ProductPageBody
        product={product}
        isOnTop={isOnTop}
        openCondition={() => setSheet('condition')}
        openDescription={() => setSheet('description')}
      />
      <BottomSection
        productDetail={product}
        userProfile={viewerId ? { id: viewerId } : null}
        toggleMakeOfferModal={() => setSheet('offer')}
        navigateToLogin={navigateToLogin}
      />
      <ItemConditionModal
        visible={sheet === 'condition'}
        visibleFun={close}
        data={product.itemCondition}
        intlType="product"
      />
      <ItemDescriptionModal visible={sheet === 'description'} visibleFun={close} data={product.description} />
      {viewerId ? (
        <>
          <OfferSheet product={product} userId={viewerId} visible={sheet === 'offer'} close={close} />
          <ReportProductModal
            visible={sheet === 'report'}
            visibleFun={close}
            productId={product.id}
            userId={viewerId}
          />
          <MoreOptionModal
            visible={sheet === 'options'}
            visibleFun={close}
            options={[{ title: 'report_this_product', onPress: openReport }]}
            intlType="product"
          />
        </>
      ) : null}
    </>
  );
}

interface OfferSheetProps {
  product: ProductRecord;
  userId: string;
  visible: boolean;
  close: () => void;
}

/** Offers go out with the chat's workflows, which open the conversation when the offer is made. */
function OfferSheet({ product, userId, visible, close }: OfferSheetProps) {
  const dispatch = useDispatch();
  const { createOfferError, isDirectOfferSuccess } = useSelector(socketStateSelector);
  // Several product pages can lie on each other: only the one that has sent the offer closes its sheet.
  const hasSent = useRef(false);
  useEffect(() => {
    if (!isDirectOfferSuccess || !hasSent.current) return;
    hasSent.current = false;
    close();
    dispatch(SocketActions.updateDirectOfferSuccess(false));
  }, [isDirectOfferSuccess, close, dispatch]);

  const createOfferHandler = (price: string | number) => {
    hasSent.current = true;
    // The page that sent the last offer may have closed before it was made.
    if (isDirectOfferSuccess) dispatch(SocketActions.updateDirectOfferSuccess(false));
    const offer = { price, isDirectMakeOffer: true, app_product_id: product.id };
    dispatch(SocketActions.getConversation(conversationAbout(product, userId), offer));
  };
  return (
    <MakeOfferModal
      visible={visible}
      visibleFun={close}
      data={product.seller}
      userData={product.user}
      originalPrice={priceToPay(product)}
      currencyCode={product.currency}
      errorMessage={createOfferError}
      makeOffer={createOfferHandler}
    />
  );
}

const styles = StyleSheet.create({
  noProduct: { ...Mixins.columnCenter, flex: 1, padding: 24 },
});
