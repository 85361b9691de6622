import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { FavouriteEmpty, FavouriteGuestUser } from '#/components/feature';
import { useOpenList } from '#/components/use-open-list';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useSlice } from '#/core/store/use-slice';
import { ProductList } from '#/features/product/components/product-list';
import { favouriteRootSelector, selectViewType } from '#/features/product/state/favourite-selectors';
import { FavouriteActions, favouriteList, favouriteReducer } from '#/features/product/state/favourite-slice';

const viewTypeOf = selectViewType();

export default function Favourite() {
  useSlice('favourite', favouriteReducer);
  const dispatch = useDispatch();
  const viewerId = useViewerId();
  const viewType = useSelector(viewTypeOf);
  const list = useOpenList({
    slice: favouriteRootSelector,
    paging: favouriteList,
    filter: viewerId,
    load: () => viewerId && dispatch(FavouriteActions.favouriteProductRequest(viewerId)),
    reset: () => dispatch(FavouriteActions.resetFavouriteScreen()),
  });
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ProductList
        list={list}
        viewType={viewType}
        card="favourite"
        endDistance={0.8}
        onNextPage={() => viewerId && dispatch(FavouriteActions.favouriteProductPaginationRequest(viewerId))}
        empty={viewerId ? <FavouriteEmpty /> : <FavouriteGuestUser />}
      />
    </ScrolledContainer>
  );
}
