import type { Reducer } from '#/core/base/reducer';
import type { SliceKey } from '#/core/base/slices';
import { preferenceReducer } from '#/core/preference/preference-slice';
import { rootScreenReducer } from '#/core/session/root-slice';
import { newNotificationReducer } from '#/device/notifications/notification-slice';
import { OAuthReducer } from '#/features/auth/state/oauth-slice';
import { homeReducer } from '#/features/browse/state/home-slice';
import { SocketReducer } from '#/features/chat/state/socket-slice';
import { productDetailReducer } from '#/features/product/state/product-detail-slice';

export type ReducerTable = Partial<Record<SliceKey, Reducer<never>>>;

/** The slices that exist from launch. Screens add the others when they first need them. */
export const staticReducer = {
  root: rootScreenReducer,
  preference: preferenceReducer,
  home: homeReducer,
  socket: SocketReducer,
  productDetail: productDetailReducer,
  newNotification: newNotificationReducer,
  OAuth: OAuthReducer,
};
