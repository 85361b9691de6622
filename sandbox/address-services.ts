import type { Language, Localised } from '#/core/records';
import { addressAt, areasOnMap, type AreaOnMap } from './address-map';
import type { Call, Routes } from './call';
import { chanceFrom } from './data/deterministic';
import { newId } from './marketplace';
import { badRequest, notFound } from './refusals';

/** Stand-ins for the map's services and for the one that knows the numbers on Kuwait's buildings. */

const streetName = (number: number): Localised => ({ en: `Street ${number}`, ar: `شارع ${number}` });
const inLanguage = (text: Localised, language: string | undefined) =>
  text[language === 'ar' ? 'ar' : 'en'] ?? '';

/** From a point to its address: first the house in its street, then the block around it. */
function geocode(call: Call) {
  const [lat, lng] = call.requiredQuery('latlng').split(',').map(Number);
  const language = call.query('language');
  const found = addressAt(lat, lng);
  if (!found) return { status: 'ZERO_RESULTS', results: [] };
  const say = (text: Localised) => ({ short_name: inLanguage(text, language) });
  const { area, block, street, building } = found;
  const around = [{ short_name: `${block}` }, say(area.nameI18n), say(area.city.nameI18n)];
  return {
    status: 'OK',
    results: [
      { address_components: [{ short_name: `${building}` }, say(streetName(street)), ...around] },
      { address_components: around },
    ],
  };
}

function suggest(call: Call) {
  const text = call.text('input').toLowerCase();
  const countries = call.body.includedRegionCodes;
  const language = call.optionalText('languageCode');
  const fits = ({ nameI18n, city }: AreaOnMap) =>
    Object.values(nameI18n).some((name) => name.toLowerCase().includes(text)) &&
    (!Array.isArray(countries) || countries.includes(city.country.toLowerCase()));
  return {
    suggestions: areasOnMap
      .filter(fits)
      .slice(0, 5)
      .map(({ id, nameI18n, city }) => ({
        placePrediction: {
          placeId: id,
          structuredFormat: {
            mainText: { text: inLanguage(nameI18n, language) },
            secondaryText: { text: inLanguage(city.nameI18n, language) },
          },
        },
      })),
  };
}

function place(call: Call) {
  const found = areasOnMap.find(({ id }) => id === call.path.placeId);
  if (!found) throw notFound();
  return { location: { latitude: found.lat, longitude: found.lng } };
}

const tokens = new Set<string>();

async function civilToken(call: Call) {
  const parts: Record<string, unknown> = {};
  for await (const part of call.request.parts())
    if (part.type === 'field') parts[part.fieldname] = part.value;
  for (const name of ['username', 'password', 'referer', 'expiration'])
    if (parts[name] === undefined) throw badRequest(`The form has no "${name}".`);
  const token = newId();
  tokens.add(token);
  return { token };
}

/** A civil number has eight digits. The same number always leads to the same building. */
function civilAddress(number: string, language: Language) {
  if (!/^\d{8}$/.test(number)) return undefined;
  const chance = chanceFrom('civil', number);
  const { nameI18n, city } = chance.pick(areasOnMap.filter((area) => area.city.country === 'KW'));
  const upTo = (most: number) => `${Math.ceil(chance.between(0, most))}`;
  const suffix = language === 'ar' ? 'arabic' : 'english';
  return {
    [`governorate${suffix}`]: city.nameI18n[language],
    [`neighborhood${suffix}`]: nameI18n[language],
    [`street${suffix}`]: streetName(Number(upTo(40)))[language],
    [`block${suffix}`]: upTo(12),
    location: '',
    [`buildingname${suffix}`]: upTo(60),
    unit_no: upTo(8),
    floor_no: upTo(5),
  };
}

/** Like its model, the service answers with 200 whatever is wrong, and says so in the body. */
function civilQuery(call: Call) {
  const error = (code: number, message: string) => ({ error: { code, message } });
  if (!tokens.has(call.query('token') ?? '')) return error(498, 'Invalid token.');
  const [, number] = /^civilid='([^']*)'$/.exec(call.query('where') ?? '') ?? [];
  if (number === undefined) return error(400, 'Invalid query.');
  const language = call.requiredQuery('outFields').includes('arabic') ? 'ar' : 'en';
  const attributes = civilAddress(number, language);
  return { features: attributes ? [{ attributes }] : [] };
}

export const addressServices: Routes = {
  'GET maps/api/geocode/json': geocode,
  // A colon that belongs to the path is written twice.
  'POST places/places::autocomplete': suggest,
  'GET places/places/:placeId': place,
  'POST paci/arcgis/sharing/generateToken': civilToken,
  'POST paci/arcgisportal/rest/services/Hosted/PACIGeocoder/FeatureServer/0/query': civilQuery,
};
