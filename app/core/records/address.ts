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
