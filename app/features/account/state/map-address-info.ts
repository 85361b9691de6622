import type { GeocodingResult } from '#/core/records';
import type { MapAddressInfo } from './address-map-slice';

/** The parts of an address by the order in which the geocoding service lists them, the smallest first. */
export function mapAddressInfo(results: GeocodingResult[] | null): MapAddressInfo {
  const part = (result: number, index: number) => results?.[result]?.address_components?.[index]?.short_name;
  // The first of several results is the street, the second the block that it lies in.
  const hasStreet = (results?.length ?? 0) > 1;
  const block = hasStreet ? 1 : 0;
  return {
    block: part(block, 0),
    route: hasStreet ? part(0, 1) : undefined,
    area: part(block, 1),
    city: part(block, 2),
  };
}
