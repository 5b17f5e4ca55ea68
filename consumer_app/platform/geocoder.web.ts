import { positionOf } from '../../local_backend/shop/seed/positions';
import type { Geocoder } from './geocoder';

/** Browsers have no geocoder. This one only finds addresses in a few British postcode areas. */
export const geocoder: Geocoder = {
  isAllowed: async () => true,
  async find(address) {
    const position = positionOf(address);
    return position ? [position] : [];
  },
};
