import { Config } from '#/core/base/config';
import { path } from '#/core/http/client';
import { googleMapsApi, placesApi } from '#/core/http/clients';
import type { GeocodingResult } from '#/core/records';
import { i18n } from '#/i18n/i18n';

/** Google's web services: from a point to its address, and from a name to a place. */

interface Geocoded {
  status: string;
  results: GeocodingResult[];
}

/** The address of a point, given as "latitude,longitude". */
export const reverseGeoLocationService = (latlng: string) =>
  googleMapsApi.get<Geocoded>('api/geocode/json', {
    latlng,
    key: Config.GOOGLE_PLACES_API_KEY,
    result_type: 'neighborhood|street_address',
    language: i18n.language,
    location_type: 'RANGE_INTERPOLATED|APPROXIMATE',
  });

interface PlaceSearch {
  text: string;
  /** The only country whose places count. */
  country: string | undefined;
  /** The same for all searches that lead to one pick: they are paid for as one. */
  sessionToken: string;
}
interface PlaceText {
  text: string;
}
export interface PlacePrediction {
  placeId: string;
  structuredFormat: { mainText: PlaceText; secondaryText?: PlaceText };
}

const headers = { 'X-Goog-Api-Key': Config.GOOGLE_PLACES_API_KEY };

export const searchPlacesService = ({ text, country, sessionToken }: PlaceSearch) =>
  placesApi.post<{ suggestions?: { placePrediction?: PlacePrediction }[] }>(
    'places:autocomplete',
    {
      input: text,
      languageCode: i18n.language,
      includedRegionCodes: country && [country.toLowerCase()],
      sessionToken,
    },
    { headers },
  );

export const placeLocationService = (placeId: string, sessionToken: string) =>
  placesApi.get<{ location?: { latitude: number; longitude: number } }>(
    path`places/${placeId}`,
    { languageCode: i18n.language, sessionToken },
    { headers: { ...headers, 'X-Goog-FieldMask': 'location' } },
  );
