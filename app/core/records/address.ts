import type { Id } from './common';
import type { Area, City } from './settings';

/** A saved address: of delivery, of billing or of pickup. */
export interface AddressRecord {
  id: Id;
  label?: string;
  default?: boolean;
  firstName?: string;
  lastName?: string;
  mobileNumber?: string;
  country?: string;
  cityId?: Id;
  areaId?: Id;
  city?: Omit<City, 'area'>;
  area?: Area;
  /** The civil-address number. */
  paci?: string;
  block?: string;
  street?: string;
  avenue?: string;
  building?: string;
  apartmentFloor?: string;
  additionalDirection?: string;
  location?: { lat: number; lng: number };
  userId?: Id;
  sellerId?: Id;
}

/** An answer of the geocoding service. */
export interface GeocodingResult {
  address_components: { short_name: string }[];
}

type CivilText = 'governorate' | 'neighborhood' | 'street' | 'block' | 'buildingname';
/** What the civil-address service knows of a civil id: texts in the language that was asked for. */
export type CivilAddressRecord = Partial<
  Record<`${CivilText}${'english' | 'arabic'}` | 'location' | 'unit_no' | 'floor_no', string | null>
>;
