/*
 * Turns a product record into what the marketing service and the ad network are told about it. For
 * marketing, `attributes` holds one reader for each attribute name and `carried` lists the names
 * for each kind of event, which productAttributes puts together. Ad network values are built
 * apart, by adContent, and pass through adValues on their way out. Cards report through
 * logFavouriteToggle, while a product page gets its functions from useEvents, bound to the record
 * it shows.
 */
import { adjustEvent } from '#/core/base/constants';
import { percentFunc } from '#/core/base/converters';
import type { ProductRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { FacebookAEMEvent, FacebookEvent, webEngageLogEvent } from '#/device/marketing';
import { adNetwork } from '#/platform/ad-network';
import { analytics } from '#/platform/analytics';
import { sessionRecording } from '#/platform/session-recording';
import type { AdValues } from '#/platform/types';
import { priceToPay } from './price-to-pay';

/** Every attribute that the marketing events can carry. Some values go out under several names. */
const attributes = {
  'Product ID': ({ id }) => id,
  productId: ({ id }) => id,
  'Product Name': ({ title }) => title,
  images: ({ images }) => images,
  'Product Images': ({ images }) => images,
  'Category Name': ({ category }) => category?.name,
  'Category ID': ({ category }) => category?.id,
  'Category Tree': ({ categoryTree }) => categoryTree,
  Brand: ({ brand }) => brand?.name,
  'Listed Date': ({ modifiedOn }) => modifiedOn,
  'Seller Information': ({ seller }) => seller,
  'Seller Display Name': ({ user }) => user?.displayName,
  'Product Discounted': (product) => percentFunc(product.salePrice, priceToPay(product)),
  'Product Price': ({ salePrice }) => Number(salePrice),
  'Product Country': ({ country }) => country,
  // The name is part of what is sent, and its case counts: "Quantity", "Product Quantity" and
  // "quantity" are three attributes with the same currentStock. Merging them would take a name
  // away from the events that list it.
  Quantity: ({ currentStock }) => currentStock,
  'Product Quantity': ({ currentStock }) => currentStock,
  quantity: ({ currentStock }) => currentStock,
  Sold: ({ sold }) => sold,
  sold: ({ sold }) => sold,
  Featured: ({ featured }) => featured,
  featured: ({ featured }) => featured,
  'Featured Product': ({ featured }) => featured,
  'Featured On': ({ featuredOn }) => featuredOn,
  'Featured Till': ({ featuredTill }) => featuredTill,
  'Free Shipping': ({ freeShipping }) => freeShipping,
  'Shipping By Varko': ({ shippingByVarkoo }) => shippingByVarkoo,
  Attributes: ({ attribute }) => attribute,
  attributes: ({ attribute }) => attribute,
  'Product Attributes': ({ attribute }) => attribute,
  'Product Condition': ({ itemCondition }) => itemCondition?.name,
  'Product Promoted': ({ promoted }) => promoted,
  Currency: ({ currency }) => currency,
  'Accept Offers': ({ acceptOffers }) => acceptOffers,
  'Box Size': ({ boxSize }) => boxSize?.name,
  'Product Authentic': ({ authenticProduct }) => authenticProduct,
} satisfies Record<string, (product: ProductRecord) => unknown>;
/**
 * `satisfies` keeps the exact keys of the table, so a name in the lists below that has no reader
 * fails to compile.
 */
type Attribute = keyof typeof attributes;

/**
 * The base of each list in `carried` except checkout, which spells out its own and leaves out
 * "Featured On" and "Featured Till". An attribute added here therefore does not reach checkout.
 */
const always: Attribute[] = [
  ...(['Product ID', 'Product Name', 'Category Name', 'Category ID', 'Brand', 'Listed Date'] as const),
  ...(['Seller Information', 'Seller Display Name', 'Product Discounted', 'Product Price'] as const),
  ...(['Currency', 'Accept Offers', 'Box Size', 'Product Authentic'] as const),
  ...(['Featured On', 'Featured Till'] as const),
];
/**
 * Sent unchanged for a heart on the page; the view and the purchase add their own names to it.
 * Stock goes out as "Product Quantity" and "quantity" here, not as "Quantity".
 */
const onPage: Attribute[] = [
  ...always,
  ...(['Category Tree', 'Product Quantity', 'quantity', 'Featured Product', 'Free Shipping'] as const),
  ...(['Product Attributes', 'Shipping By Varko', 'Product Condition', 'Sold', 'sold'] as const),
  'Product Promoted',
];

/** Which attributes an event carries, by where it comes from. */
const carried = {
  favouritesList: [
    ...always,
    ...(['productId', 'Quantity', 'Product Quantity', 'quantity'] as const),
    ...(['Sold', 'sold', 'Featured', 'Attributes'] as const),
  ],
  card: [...always, 'Quantity', 'Sold', 'Featured', 'Attributes'],
  lightCardRemoval: [...always, 'quantity', 'sold', 'featured', 'attributes'],
  lightCardAddition: [...always, 'quantity', 'sold', 'featured', 'attributes', 'images'],
  pageFavourite: onPage,
  pageView: [...onPage, 'productId', 'Product Images', 'Product Country'],
  pageBuyNow: [...onPage, 'Product Images', 'Product Country'],
  checkout: [
    ...(['Product ID', 'Product Name', 'Category Name', 'Category ID', 'Category Tree', 'Brand'] as const),
    ...(['Listed Date', 'Seller Information', 'Seller Display Name', 'Product Discounted'] as const),
    ...(['Product Price', 'Product Quantity', 'Featured Product', 'Free Shipping'] as const),
    ...(['Product Attributes', 'Shipping By Varko', 'Product Condition', 'Product Promoted'] as const),
    ...(['Currency', 'Accept Offers', 'Box Size', 'Product Authentic'] as const),
  ],
} satisfies Record<string, Attribute[]>;

/**
 * Reads only the attributes listed for the event. One that the product lacks keeps its name with
 * an undefined value: without a brand the result still has the key "Brand".
 */
export const productAttributes = (product: ProductRecord, event: keyof typeof carried) =>
  Object.fromEntries(carried[event].map((name) => [name, attributes[name](product)]));

/** The name that both services know a press on a heart by. */
export const favouriteEvent = (wasFavourite: boolean) =>
  wasFavourite ? 'Removed From Favourite' : 'Added To Favourite';

/** A heart on a card was pressed. */
export function logFavouriteToggle(product: ProductRecord, wasFavourite: boolean, isLightCard: boolean) {
  // Matters for light cards only, whose addition carries the images and whose removal does not. A
  // full card sends the same list both ways.
  const lightCard = wasFavourite ? 'lightCardRemoval' : 'lightCardAddition';
  // The ad network gets the bare name of the event; the attributes go to marketing alone.
  FacebookEvent(favouriteEvent(wasFavourite));
  webEngageLogEvent(
    favouriteEvent(wasFavourite),
    productAttributes(product, isLightCard ? lightCard : 'card'),
  );
}

/** The ad network takes texts and numbers only. */
const adValues = (values: Record<string, unknown>): AdValues =>
  Object.fromEntries(
    Object.entries(values).flatMap(([name, value]) => {
      // An empty list makes flatMap drop the entry, so a product without a brand sends no brand_id
      // at all. Zero, false and empty texts are values and stay.
      if (value === undefined || value === null) return [];
      // Has to come before the last line, which would let a boolean through as it is. True becomes
      // 1, false 0.
      if (typeof value === 'boolean') return [[name, Number(value)]];
      // Lists and objects go out as JSON text: the id list of product "p1" becomes '["p1"]'.
      return [[name, typeof value === 'object' ? JSON.stringify(value) : (value as string | number)]];
    }),
  );

/** What the ad network's own events tell about a product. */
const adContent = (product: ProductRecord) => ({
  content_ids: [product.id],
  fb_content_id: product.id,
  content_name: product.title,
  category_id: product.category?.id,
  category_name: product.category?.name,
  brand_id: product.brand?.id,
  brand_name: product.brand?.name,
  seller_id: product.seller?.id,
  seller_name: product.seller?.name,
  slug: product.slug,
  promoted: product.promoted,
  fb_currency: product.currency,
  country: product.country,
  item_condition: product.itemCondition?.name,
});

/** What the ad network hears when somebody is about to buy a product, or has bought it. */
export const adPurchase = (product: ProductRecord, value: number) =>
  adValues({ content_type: 'product', value, ...adContent(product), currency: product.currency });

/**
 * Reports one view to marketing, the ad network and analytics in turn. The first call that throws
 * ends the rest, and the catch keeps the error from the page.
 */
async function logView(product: ProductRecord) {
  try {
    webEngageLogEvent('Product Detail Screen', { productId: product.id });
    FacebookEvent('Product Viewed');
    FacebookEvent(
      adNetwork.standardEvents.viewedContent,
      adValues({ fb_content_type: 'product', ...adContent(product) }),
    );
    // "Listed Date" stands after the spread so that a Date replaces the plain value from the
    // table. A product without modifiedOn keeps its empty value instead of getting an invalid
    // date.
    webEngageLogEvent('Product Viewed', {
      ...productAttributes(product, 'pageView'),
      'Listed Date': product.modifiedOn && new Date(product.modifiedOn),
    });
    // The await keeps a rejection inside this try. Nobody waits for the promise of logView, so one
    // that was merely returned would be rejected unhandled.
    await analytics.event('view_item_details_screen', { productId: product.id });
  } catch {
    // Whoever looks at a product must not be disturbed by those who count it.
  }
}

/**
 * Unlike a heart on a card, this one names the product to the ad network as well. `wasFavourite`
 * is the state before the press, so false reports an addition.
 */
function logPageFavourite(product: ProductRecord, wasFavourite: boolean) {
  const name = favouriteEvent(wasFavourite);
  FacebookEvent(name, { fb_content_id: product.id });
  webEngageLogEvent(name, productAttributes(product, 'pageFavourite'));
}

/**
 * Three prices go out for one press. With salePrice 17.2, discountedPrice 12.9 and sellerPrice 11,
 * the ad values carry 17.2, the AEM event 12 and the marketing event 11.
 */
function logBuyNow(product: ProductRecord) {
  const { currency, salePrice, sellerPrice } = product;
  const { addedToCart } = adNetwork.standardEvents;
  const values = adPurchase(product, salePrice);
  FacebookEvent(addedToCart, values);
  // The amount is what the buyer pays, cut to a whole number and not rounded: 12.9 becomes 12. The
  // same content values go along as in the event before.
  FacebookAEMEvent(addedToCart, Math.trunc(priceToPay(product)), currency, values);
  useAdjust.trackEvent(adjustEvent.product_buy_now);
  FacebookEvent('Buy Now Initiated');
  // The override must follow the spread, which already holds "Product Price" as salePrice.
  webEngageLogEvent('Buy Now Initiated', {
    ...productAttributes(product, 'pageBuyNow'),
    'Product Price': Number(sellerPrice),
  });
  sessionRecording.event('Buy now Clicked');
}

/**
 * The events of a product page. They are about the record that the page shows, so a page that has none yet reports
 * nothing.
 */
export function useEvents(product: ProductRecord | undefined) {
  // Wraps a logger so that it takes no argument and uses the product given to this call of
  // useEvents. A page whose product arrives later has to call useEvents again, as the older
  // functions keep the record they were made with.
  const about = (log: (shown: ProductRecord) => unknown) => () => {
    // `void` drops what the logger returns, including logView's promise, so a page neither gets
    // nor awaits a result.
    if (product) void log(product);
  };
  return {
    itemProductViewEvent: about(logView),
    addToFavoriteEvent: about((shown) => logPageFavourite(shown, false)),
    removeFromFavoriteEvent: about((shown) => logPageFavourite(shown, true)),
    buyNowEvent: about(logBuyNow),
    makeOfferEvent: about(() => {
      // Neither event names the product, yet going through `about` keeps them silent on a page
      // without one.
      useAdjust.trackEvent(adjustEvent.make_offer_click);
      sessionRecording.event('Make offer Clicked');
    }),
  };
}
