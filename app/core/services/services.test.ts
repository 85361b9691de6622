import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { API_URL } from '#/core/base/settings';
import { deleteNotificationService, markReadService } from '#/device/notifications/notification-services';
import { i18n } from '#/i18n/i18n';
import { getAllAddressesService } from './addresses';
import { listQuery } from './list-query';
import { reverseGeoLocationService } from './maps';
import * as orders from './orders';
import * as products from './products';
import { blockingUser } from './profile';
import * as sellers from './sellers';
import * as settings from './settings';
import * as users from './users';
import * as wallet from './wallet';

const picture = 'blob:picture';
const photo = { uri: picture, type: 'image/png', name: 'scratch.png' };
const address = { id: 'a1', areaId: 'salmiya' };
const order = { quantity: 1, billingAddress: address, shippingAddress: address, useWallet: false };
const fetchStub = vi.fn<typeof fetch>();

beforeEach(async () => {
  localStorage.clear();
  await i18n.changeLanguage('ar');
  fetchStub
    .mockReset()
    .mockImplementation(async (target) => new Response(target === picture ? 'pixels' : '{}'));
  vi.stubGlobal('fetch', fetchStub);
});
afterEach(() => vi.unstubAllGlobals());

/** The request that left the app: method and address as one text, then the body. */
async function requestOf(call: () => Promise<unknown>) {
  await call();
  const [target, { method, body } = {}] = fetchStub.mock.lastCall ?? [];
  const text = `${method} ${decodeURIComponent(String(target)).replace(API_URL, '')}`;
  return typeof body === 'string' ? [text, JSON.parse(body)] : body ? [text, body] : [text];
}

describe('the REST catalogues', () => {
  it.each<[string, () => Promise<unknown>, unknown?]>([
    // Users
    ['GET api/Users/u1/wallet?lang=ar', () => wallet.getUserWalletService('u1')],
    ['POST api/Users/device', () => users.saveDeviceInfoService({ body: { id: 'd1' } }), { id: 'd1' }],
    [
      'PUT api/Users/u1/devices/d1',
      () => users.updateDeviceInfoService({ userId: 'u1', deviceId: 'd1', body: { language: 'ar' } }),
      { language: 'ar' },
    ],
    [
      'DELETE api/Users/u1/devices/d1',
      () => users.deleteDeviceTokenService({ userId: 'u1', deviceId: 'd1' }),
    ],
    ['POST api/Users/logout', () => users.logoutService()],
    ['POST api/Users/u1/block/u2', () => blockingUser('u1', 'u2')],
    [
      'POST api/Users/u1/request-account-deletion?lang=ar',
      () => users.closeAccountService('u1', { password: 'p', reason: 'r' }),
      { password: 'p', reason: 'r', note: '' },
    ],
    // Settings
    ['GET api/Settings/countries', () => settings.backendCountriesService()],
    ['GET api/Settings/cities?country=KW&lang=ar', () => settings.shippingCitiesService('KW')],
    [
      'GET api/Settings/shipping-price?shippingMethodId=m&boxSizeId=b&areaId=a&country=KW',
      () => settings.shippingPriceService('m', 'b', 'a', { country: 'KW' }),
    ],
    [
      'GET api/Settings/shipping-price?shippingMethodId=m&boxSizeId=b&areaId=a',
      () => settings.getShippingPriceService({ areaId: 'a', boxSizeId: 'b', shippingMethodId: 'm' }),
    ],
    // Addresses
    [
      'GET api/Users/u1/address?filter={"include":[{"relation":"city","scope":{"fields":["id","name","code"]}},{"relation":"area","scope":{"fields":["id","name","pincode"]}}]}',
      () => getAllAddressesService('u1'),
    ],
    [
      'GET maps/api/geocode/json?latlng=29.3,48&key=&result_type=neighborhood|street_address&language=ar&location_type=RANGE_INTERPOLATED|APPROXIMATE',
      () => reverseGeoLocationService('29.3,48'),
    ],
    // Products
    [
      'GET api/Products/search?categories=c1&categories=c2&limit=20',
      () =>
        products.searchProductService({ categories: ['c1', 'c2'], brands: [], order: undefined, limit: 20 }),
    ],
    [
      'GET api/Users/u1/favourites?filter={"limit":20,"offset":0}&lang=ar&country=KW',
      () => products.getFavouriteProducts('u1', listQuery({ limit: 20, offset: 0 }, 'KW')),
    ],
    [
      'GET api/Products/tags/t1/products?lang=ar&country=KW',
      () => products.getProductsByTagService('t1', { country: 'KW' }),
    ],
    ['POST api/Users/u1/product/p1/add-favourite', () => products.addProductToFav('u1', 'p1')],
    ['POST api/Orders/new-order?lang=ar', () => orders.newOrderService(order), order],
    ['POST api/Orders/offer/new-order', () => orders.newOrderOfferService(order), order],
    [
      'POST api/Orders/o1/return-request/r1/accept-shipping-payment?lang=ar',
      () => orders.acceptShippingCost('o1', 'r1'),
    ],
    // Sellers
    [
      'PATCH api/Sellers/s1/listings/l1',
      () => sellers.editSellerListedService('s1', 'l1', { brandId: null, genericBrandName: 'Mine' }),
      { brandId: null, genericBrandName: 'Mine' },
    ],
    [
      'POST api/Sellers/s1/listings/l1/publishing-status?status=false',
      () => sellers.changeListedItemPublishStatus('s1', 'l1', false),
    ],
    [
      'DELETE api/Sellers/s1/listings/l1/remove-photo',
      () => sellers.removeListedImageService('s1', 'l1', ['https://m.example/a.png']),
      ['https://m.example/a.png'],
    ],
    [
      'POST api/Sellers/s1/draft/d1/temp-video?videoUrl=https://m.example/v.mp4',
      () => sellers.tempVideoDraftService('s1', 'd1', 'https://m.example/v.mp4'),
    ],
    [
      'GET api/Sellers/s1/orders-count?status=paid',
      () => sellers.orderCountService('s1', { status: 'paid' }),
    ],
    // Notifications
    ['POST api/Notifications/u1/notification/n1/read', () => markReadService('u1', 'n1')],
    [
      'POST api/Notifications/u1/notification/delete',
      () => deleteNotificationService('u1', ['n1', 'n2']),
      { fk: ['n1', 'n2'] },
    ],
  ])('send %s', async (request, call, ...body) => expect(await requestOf(call)).toEqual([request, ...body]));

  it('send each picked file as a part named "file", with its name and type', async () => {
    const [request, form] = await requestOf(() =>
      products.reportProductService('u1', 'p1', 'Fake', 'Not #1 & old', [photo, photo]),
    );
    expect(request).toBe('POST api/Users/u1/product/p1/report?reason=Fake&comment=Not #1 & old');
    const parts = (form as FormData).getAll('file') as File[];
    expect(parts.map(({ name, type, size }) => ({ name, type, size }))).toEqual(
      Array(2).fill({ name: 'scratch.png', type: 'image/png', size: 6 }),
    );
  });

  it('send a form without parts where nothing is attached', async () => {
    const [request, form] = await requestOf(() => sellers.uploadListedAuthFilesService('s1', 'l1', []));
    expect(request).toBe(
      'POST api/Sellers/s1/listings/l1/authenticBadgeRequest?documentType=images&comment=_',
    );
    expect([...(form as FormData).keys()]).toEqual([]);
  });
});
