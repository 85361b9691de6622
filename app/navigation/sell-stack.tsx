import { useEffect, type ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useDispatch, useSelector } from 'react-redux';
import { NavHeaderLeft, NavHeaderRight } from '#/components/basic';
import { OverlayFrame } from '#/components/page-frame';
import { flatHeader, screenLayout } from '#/components/stack-options';
import { navigate } from '#/core/navigation/navigation-service';
import type { SellRoutes } from '#/core/navigation/route-params';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useViewerId } from '#/core/session/use-viewer-id';
import AuthStack from '#/features/auth/screens/auth-stack';
import { PickupAddressHeader } from '#/features/sell/components/pickup-address-header';
import { SendingSheet } from '#/features/sell/components/sending-sheet';
import {
  ConditionScreen,
  FirstTimeSellScreen,
  ItemNameScreen,
  ItemSpecsScreen,
  PickupAddressScreen,
  SellSelectCategoryScreen,
  ShippingOptionsScreen,
  UploadItemAssetScreen,
} from '#/features/sell/screens/index';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { moderateScale } from '#/theme/scale';

const Stack = createNativeStackNavigator<SellRoutes>();
const userProfileOf = selectUserProfile();

/** On the first step too, the chevron leads back: out of selling. */
const step = (title: string, info?: string, onBackPress?: () => void): NativeStackNavigationOptions => ({
  headerLeft: () => <NavHeaderLeft canGoBack title={title} infoButton={info} onBackPress={onBackPress} />,
});

const belowSheet = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <SendingSheet />
  </>
);

/**
 * Selling, which lies over the tabs. Guests log in right here and newcomers become sellers: once they have, that step
 * is gone, and the next one takes its place.
 */
export default function SellStack() {
  const dispatch = useDispatch();
  const selling = useNavigation();
  const userProfile = useSelector(userProfileOf);
  const isAwaited = useViewerId() !== undefined && !userProfile;

  const forgetBoxSize = () => dispatch(ShippingOptionsActions.resetAddressAndBoxSize());
  useEffect(() => () => void dispatch(ShippingOptionsActions.resetAddressAndBoxSize()), [dispatch]);
  // Only the profile tells whether its user sells already.
  if (isAwaited) return <OverlayFrame />;
  return (
    <Stack.Navigator layout={belowSheet} screenLayout={screenLayout} screenOptions={flatHeader}>
      {!userProfile && (
        <Stack.Screen name="sellAccountAuth" component={AuthStack} options={{ headerShown: false }} />
      )}
      {userProfile && !userProfile.seller && (
        <Stack.Screen
          name="FirstTimeSell"
          component={FirstTimeSellScreen}
          options={{
            // Browsers would draw an arrow of their own in its place.
            headerLeft: () => null,
            headerRight: () => <NavHeaderRight icon="close" size={30} onPress={() => selling.goBack()} />,
          }}
        />
      )}
      {/* Whoever is signed out meanwhile has to log in again: the steps need a seller. */}
      <Stack.Group navigationKey={userProfile ? 'user' : 'guest'}>
        <Stack.Screen
          name="CameraSellScreen"
          component={UploadItemAssetScreen}
          options={step('upload_photos_video', 'assetInfo')}
        />
        <Stack.Screen
          name="SelectCategoryScreen"
          component={SellSelectCategoryScreen}
          options={step('select_category')}
        />
        <Stack.Screen name="ItemSpecsScreen" component={ItemSpecsScreen} options={step('item_info')} />
        <Stack.Screen
          name="ConditionScreen"
          component={ConditionScreen}
          options={step('condition', 'condition')}
        />
        <Stack.Screen name="ItemNameScreen" component={ItemNameScreen} options={step('item_name')} />
        <Stack.Screen
          name="ShippingOptionsScreen"
          component={ShippingOptionsScreen}
          options={step('shipping_option', undefined, () => {
            forgetBoxSize();
            navigate('ItemNameScreen');
          })}
        />
        <Stack.Screen
          name="PickupAddressScreen"
          component={PickupAddressScreen}
          options={{
            headerLeft: () => (
              <NavHeaderLeft canGoBack title="pickup_address" roomAtEnd={moderateScale(95)} />
            ),
            headerRight: () => <PickupAddressHeader />,
          }}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}
