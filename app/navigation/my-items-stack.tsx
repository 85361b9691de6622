import type { ComponentType } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavHeaderLeft } from '#/components/basic';
import { flatHeader, screenLayout } from '#/components/stack-options';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import { useViewerId } from '#/core/session/use-viewer-id';
import AuthStack from '#/features/auth/screens/auth-stack';
import * as steps from '#/features/my-items/screens/edit/index';
import * as screens from '#/features/my-items/screens/index';

const Stack = createNativeStackNavigator<MyItemsRoutes>();

interface Entry {
  /** A route without a screen can't be opened yet. */
  screen?: ComponentType;
  /** A key of the dictionary. */
  title: string;
  /** The help text that the header's information button opens. */
  info?: string;
  /** Shows the chevron even where the stack has nothing to go back to. */
  hasWayBack?: boolean;
}

const routes: Record<keyof MyItemsRoutes, Entry> = {
  MyItems: { title: 'my_items', info: 'selling', screen: screens.MyItemsMainScreen },
  EditItem: { title: 'edit_item', screen: steps.MainEditScreen },
  DraftList: { title: 'my_drafts', screen: screens.DraftItemScreen },
  ViewOrderDetails: {
    title: 'view_order_details',
    info: 'order_details',
    screen: screens.OrderDetailsScreen,
  },
  InvoiceWebView: { title: 'invoice', hasWayBack: true, screen: screens.InvoiceWebView },
  ReturnDetails: { title: 'return_details', screen: screens.ReturnScreen },
  PromoteScreen: { title: 'promote', screen: screens.PromoteScreen },
  EditCameraSellScreen: {
    title: 'upload_photos_video',
    info: 'assetInfo',
    screen: steps.EditImagesScreen,
  },
  EditSelectCategoryScreen: { title: 'select_category', screen: steps.EditCategoryScreen },
  EditItemSpecsScreen: { title: 'item_info', screen: steps.EditSpecsScreen },
  EditConditionScreen: { title: 'condition', info: 'condition', screen: steps.EditConditionScreen },
  EditItemInfoScreen: { title: 'item_name', screen: steps.EditItemInfoScreen },
  EditShippingOptionsScreen: { title: 'shipping_option', screen: steps.EditShippingScreen },
  EditPickupAddressScreen: { title: 'pickup_address', screen: steps.EditPickUpAddressScreen },
};

/**
 * A seller's listings, drafts and orders. They lie over the tabs, and guests log in right here: for them there is no
 * other page, whatever a link says or was open when their session ended.
 */
export default function MyItemsStack() {
  // A start knows its user before the phone has opened the keychain. A link to an order must not end at
  // the login until then.
  const isSignedIn = useViewerId() !== undefined;
  return (
    <Stack.Navigator initialRouteName="MyItems" screenLayout={screenLayout} screenOptions={flatHeader}>
      {Object.entries(routes).map(([name, { screen, title, info, hasWayBack }]) => {
        const component = isSignedIn ? screen : name === 'MyItems' && AuthStack;
        return (
          component && (
            <Stack.Screen
              key={name}
              name={name as keyof MyItemsRoutes}
              component={component}
              // Makes up the address that a browser shows.
              initialParams={name === 'MyItems' ? { route: 'list' } : undefined}
              options={{
                // The login brings a header of its own.
                headerShown: component !== AuthStack,
                headerLeft: ({ canGoBack }) => (
                  <NavHeaderLeft canGoBack={hasWayBack || canGoBack} title={title} infoButton={info} />
                ),
              }}
            />
          )
        );
      })}
    </Stack.Navigator>
  );
}
