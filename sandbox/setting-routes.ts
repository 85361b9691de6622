import type { Banner } from '#/core/records';
import type { Call, Routes } from './call';
import { brands } from './data/brands';
import { childrenOf } from './data/catalogue';
import { cities, countries } from './data/countries';
import { idOf } from './data/deterministic';
import { pages } from './data/pages';
import {
  appVersions,
  banners,
  boxSizes,
  featuredDepartments,
  listingSettings,
  paymentMethods,
  shippingMethods,
  slots,
  taxRate,
} from './data/settings';
import { bannerPicture, picture } from './pictures';
import { boxSizeRecord, brandRecord, categoryRecord, named, shippingMethodRecord } from './records';
import { notFound } from './refusals';
import { deliveryCharge } from './selling-prices';
import { currencyOf } from './wallet';

const departments = childrenOf();

const bannerRecords = (call: Call): Banner[] =>
  banners.map(({ title, subtitle, link }, index) => {
    const department = departments.find(({ nameI18n }) => nameI18n.en === link);
    return {
      id: idOf('banner', index),
      image: bannerPicture(index, call.language),
      title: call.say(title),
      subtitle: call.say(subtitle),
      country: call.country,
      onClickIntentArgs: { deeplink: `varko://${department ? `home/${department.id}/0` : link}` },
    };
  });

const citiesOf = (call: Call) =>
  cities
    .filter(({ country }) => !call.country || country === call.country)
    .map((city) => ({
      ...named(call, city),
      code: city.code,
      area: city.areas.map((area) => ({ ...named(call, area), cityId: city.id })),
    }));

/** Compares versions of the form 2.0.1 part by part. */
const isOlder = (version: string, than: string) => version.localeCompare(than, 'en', { numeric: true }) < 0;

const slotRecords = (call: Call, family: keyof typeof slots) =>
  slots[family].map((slot) => ({ value: call.say(slot), displayName: slot.en }));

const pageRecord = (call: Call, page: (typeof pages)[number]) => ({
  slug: page.slug,
  title: call.say(page.title),
  content: call.say(page.content),
  faqs: (page.faqs ?? []).map(({ topic, question, answer }) => ({
    topic: call.say(topic),
    question: call.say(question),
    answer: call.say(answer),
  })),
});

export const settingRoutes: Routes = {
  'GET api/Settings/countries': (call) =>
    countries.map(({ priceFactor, priceStep, ...country }) => ({ ...country, ...named(call, country) })),
  'GET api/Settings/product-listing': () => listingSettings,
  'GET api/Settings/home': (call) => ({
    banners: bannerRecords(call),
    categories: departments.map((department) => categoryRecord(call, department)),
    brands: brands.filter((_, index) => index % 2 === 0).map((brand) => brandRecord(call, brand)),
    featuredCategories: departments
      .filter(({ nameI18n }) => featuredDepartments.includes(nameI18n.en ?? ''))
      .map((department) => categoryRecord(call, department)),
  }),
  'GET api/Settings/banners': bannerRecords,
  'GET api/Settings/app-version': (call) => {
    const version = call.requiredQuery('currentVersion');
    call.requiredQuery('os');
    return {
      hasUpdate: isOlder(version, appVersions.newest),
      forcedUpdate: isOlder(version, appVersions.oldest),
    };
  },
  'GET api/Settings/pages': (call) => pages.map((page) => pageRecord(call, page)),
  'GET api/Settings/pages/slug/:slug': (call) => {
    const page = pages.find(({ slug }) => slug === call.path.slug);
    if (!page) throw notFound('There is no such page.', 'لا توجد صفحة كهذه.');
    return pageRecord(call, page);
  },

  'GET api/Settings/cities': citiesOf,
  'GET api/Settings/areas': (call) => citiesOf(call).flatMap(({ area }) => area),
  'GET api/Settings/shipping-box-sizes': (call) => boxSizes.map((box) => boxSizeRecord(call, box)),
  'GET api/Settings/shipping-methods': (call) =>
    shippingMethods.map((method) => shippingMethodRecord(call, method)),
  'GET api/Settings/shipping-price': (call) =>
    deliveryCharge({
      shippingMethodId: call.query('shippingMethodId'),
      boxSizeId: call.query('boxSizeId'),
      areaId: call.query('areaId'),
      country: call.country,
    }),
  'GET api/Settings/pickup-slots': (call) => slotRecords(call, 'pickup'),
  'GET api/Settings/delivery-slots': (call) => slotRecords(call, 'delivery'),
  'GET api/Settings/payment-methods': (call) => {
    const country = call.country ?? call.account?.country;
    return paymentMethods
      .filter((method) => !country || method.countries.includes(country))
      .map((method) => ({
        ...named(call, method),
        description: call.say(method.descriptionI18n),
        image: picture('round', method.picture, 1),
        currency: call.account && currencyOf(call.account),
      }));
  },
  'GET api/Settings/rates-and-fees': () => ({ taxRate }),
};
