import { useEffect, useRef, useState } from 'react';
import type { HoldLocation } from '../../model/checkout/hold_location';
import type { Position } from '../../platform/geocoder';
import { reportError } from '../../shared/error_reporter';
import { LocationService, nearestFirst } from '../../services/location_service';

interface OrderedStores {
  readonly stores: readonly HoldLocation[];
  /** The geographic position of the address, or `undefined` if it is unknown. */
  readonly origin: Position | undefined;
}

/**
 * Sorts pick-up stores by their distance from an address. Returns `undefined` until they are sorted, since the address
 * has to be located first.
 */
export function useOrderedStores(
  unsorted: readonly HoldLocation[] | undefined,
  address: string | undefined,
): OrderedStores | undefined {
  const [ordered, setOrdered] = useState<OrderedStores & { unsorted: readonly HoldLocation[] }>();
  // The effect below sorts the stores when they have loaded, not when the address changes. So it reads the address from
  // this ref.
  const latestAddress = useRef(address);
  useEffect(() => {
    latestAddress.current = address;
  });
  useEffect(() => {
    if (!unsorted) return;
    let isLatest = true;
    const order = async () => {
      const service = new LocationService();
      const from = unsorted.length > 0 ? latestAddress.current : undefined;
      const origin = from === undefined ? undefined : await service.getLocationFromAddress(from);
      if (!isLatest) return;
      const stores = origin
        ? service.orderLocationsByDistance(origin, unsorted)
        : nearestFirst(unsorted, ({ distanceMiles }) => distanceMiles);
      setOrdered({ unsorted, stores, origin });
    };
    order().catch(reportError);
    return () => {
      isLatest = false;
    };
  }, [unsorted]);
  return ordered?.unsorted === unsorted ? ordered : undefined;
}
