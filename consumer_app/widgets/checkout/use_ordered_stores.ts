import { useEffect, useRef, useState } from 'react';
import type { HoldLocation } from '../../model/checkout/hold_location';
import type { Position } from '../../platform/geocoder';
import { reportError } from '../../shared/error_reporter';
import { LocationService, nearestFirst } from '../../services/location_service';

interface OrderedStores {
  readonly stores: readonly HoldLocation[];
  /** Where the customer's address lies, if that is known. */
  readonly origin: Position | undefined;
}

/** The stores in the order of their distance from the address. Nothing while its place is looked up. */
export function useOrderedStores(
  found: readonly HoldLocation[] | undefined,
  address: string | undefined,
): OrderedStores | undefined {
  const [ordered, setOrdered] = useState<OrderedStores & { found: readonly HoldLocation[] }>();
  // Another address brings other stores. Until they come there is nothing to look up for it.
  const latestAddress = useRef(address);
  useEffect(() => {
    latestAddress.current = address;
  });
  useEffect(() => {
    if (!found) return;
    let isLatest = true;
    const order = async () => {
      const service = new LocationService();
      const from = found.length > 0 ? latestAddress.current : undefined;
      const origin = from === undefined ? undefined : await service.getLocationFromAddress(from);
      if (!isLatest) return;
      const stores = origin
        ? service.orderLocationsByDistance(origin, found)
        : nearestFirst(found, ({ distanceMiles }) => distanceMiles);
      setOrdered({ found, stores, origin });
    };
    order().catch(reportError);
    return () => {
      isLatest = false;
    };
  }, [found]);
  return ordered?.found === found ? ordered : undefined;
}
