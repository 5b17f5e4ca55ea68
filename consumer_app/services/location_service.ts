import type { HoldLocation } from '../model/checkout/hold_location';
import { geocoder } from '../platform/geocoder';
import type { Position } from '../platform/geocoder';
import { withTimeLimit } from '../shared/http_client';
import { HeapService } from './heap_service';

/**
 * How long to wait for the position of an address, in milliseconds. Keep this short: the checkout shows the pick-up
 * stores only after sorting them by distance.
 */
const timeLimit = 5_000;

const earthRadius = 6_378_137;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Finds the position of addresses, and sorts pick-up stores by distance. */
export class LocationService {
  /**
   * Returns `undefined` if the position isn't found in time, or if the app lacks the permission that Android requires.
   */
  async getLocationFromAddress(address: string): Promise<Position | undefined> {
    try {
      if (!(await geocoder.isAllowed())) return undefined;
      const [position] = await withTimeLimit(timeLimit, () => geocoder.find(address));
      return position;
    } catch (error) {
      console.log('An address was not found on the map', error);
      HeapService.instance().track('geocoding_failed', {
        properties: () => ({
          address,
          error: String(error),
          stack_trace: error instanceof Error ? error.stack : undefined,
        }),
      });
      return undefined;
    }
  }

  /** Sorts the nearest store first. Stores without coordinates come last, in their original order. */
  orderLocationsByDistance(
    origin: Position,
    locations: readonly HoldLocation[],
  ): readonly HoldLocation[] {
    return nearestFirst(locations, ({ latitude, longitude }) =>
      latitude === undefined || longitude === undefined
        ? undefined
        : this.getDistanceBetween(origin, { latitude, longitude }),
    );
  }

  /** Returns the distance in metres, along the surface of the earth. */
  private getDistanceBetween(origin: Position, position: Position): number {
    const [from, to] = [radians(origin.latitude), radians(position.latitude)];
    const halfHeight = Math.sin((to - from) / 2);
    const halfWidth = Math.sin(radians(position.longitude - origin.longitude) / 2);
    const haversine = halfHeight ** 2 + halfWidth ** 2 * Math.cos(from) * Math.cos(to);
    return 2 * Math.asin(Math.sqrt(haversine)) * earthRadius;
  }
}

/** Sorts the nearest location first, and those with an unknown distance last. */
export function nearestFirst(
  locations: readonly HoldLocation[],
  distanceTo: (location: HoldLocation) => number | undefined,
): readonly HoldLocation[] {
  return locations
    .map((location) => ({ location, distance: distanceTo(location) ?? Number.MAX_VALUE }))
    .sort((a, b) => a.distance - b.distance)
    .map(({ location }) => location);
}
