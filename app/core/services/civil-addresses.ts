import { setting } from '#/core/base/settings';
import { paciApi } from '#/core/http/clients';
import type { ApiResponse } from '#/core/http/response';
import type { CivilAddressRecord } from '#/core/records';
import { i18n } from '#/i18n/i18n';

/** Kuwait's civil-address service: the number on a building's plate leads to its address. */

/** The number becomes part of the service's query language, so nothing but digits may pass. */
export const isCivilId = (text: string) => /^[0-9]+$/.test(text);

export function generatePaciToken() {
  const form = new FormData();
  form.append('username', setting('PACI_USERNAME'));
  form.append('password', setting('PACI_PASSWORD'));
  form.append('referer', 'requestip');
  form.append('expiration', '999999999');
  form.append('f', 'pjson');
  return paciApi.post<{ token?: string }>('arcgis/sharing/generateToken', form);
}

interface Found {
  features?: { attributes: CivilAddressRecord }[];
  error?: unknown;
}

/** The service names its fields by language, and the app asks for those of its own. */
function fieldNames() {
  const suffix = i18n.language === 'ar' ? 'arabic' : 'english';
  const texts = ['governorate', 'neighborhood', 'street', 'block'].map((name) => `${name}${suffix}`);
  return [...texts, 'location', `buildingname${suffix}`, 'unit_no', 'floor_no'].join(',');
}

export async function getAddressFromPaci(token: string, civilId: string): Promise<ApiResponse<Found>> {
  if (!isCivilId(civilId)) return { ok: false };
  return paciApi.post<Found>(
    'arcgisportal/rest/services/Hosted/PACIGeocoder/FeatureServer/0/query',
    undefined,
    {
      query: {
        where: `civilid='${civilId}'`,
        returnGeometry: 'false',
        f: 'pjson',
        token,
        outFields: fieldNames(),
      },
    },
  );
}
