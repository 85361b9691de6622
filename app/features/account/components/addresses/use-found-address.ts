import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { useSelector } from 'react-redux';
import type { Area } from '#/core/records';
import { addAddressStateSelector } from '#/features/account/state/add-address-selectors';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { findArea } from '#/features/account/state/find-areas';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import type { AddressFormValues } from '#/features/account/state/my-addresses-slice';

/** Fills the form around it with the place that the map has found, and with the address of a civil number. */
export function useFoundAddress(selectArea: (area: Area | null) => void) {
  const { setValue } = useFormContext<AddressFormValues>();
  const { cities } = useSelector(myAddressesStateSelector);
  const { addressInfo } = useSelector(addressMapStateSelector);
  const { varkooPaciData: civilAddress } = useSelector(addAddressStateSelector);
  const [earlierAnswer] = useState(civilAddress);
  /** The name of an area that was found before the country's areas were there. */
  const soughtArea = useRef<string>(undefined);

  const matchArea = useEffectEvent((name: string) => {
    soughtArea.current = cities.length === 0 ? name : undefined;
    const area = findArea(cities, name);
    selectArea(area ?? null);
    setValue('area', area?.name ?? '');
  });
  const fill = useEffectEvent((area: string | null | undefined, lines: AddressFormValues) => {
    matchArea(area ?? '');
    for (const [name, line] of Object.entries(lines))
      setValue(name as keyof AddressFormValues, (line as string | null) ?? '');
  });

  useEffect(() => {
    if (soughtArea.current !== undefined && cities.length > 0) matchArea(soughtArea.current);
  }, [cities]);
  useEffect(() => {
    if (addressInfo?.block)
      fill(addressInfo.area, { block: addressInfo.block, street: addressInfo.route ?? '' });
  }, [addressInfo]);
  useEffect(() => {
    if (!civilAddress?.block || civilAddress === earlierAnswer) return;
    const { neighborhood, block, building, street, floor } = civilAddress;
    fill(neighborhood, { block, building, street, apartmentFloor: floor } as AddressFormValues);
  }, [civilAddress, earlierAnswer]);
}
