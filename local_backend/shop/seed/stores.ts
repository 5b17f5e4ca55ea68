import type { SeedAddress } from './customer.ts';
import { positionOf } from './positions.ts';

const streets = ['High Street', 'Station Road', 'Market Place', 'Mill Lane', 'Church Walk'];
const shops = ['Corner Post', 'Daily Bread', 'Pennywise News', 'The Parcel Counter', 'Fuel & Go'];
const remotePostcode = /^IV/;
const count = 24;
const leeds = { latitude: 53.8, longitude: -1.55 };
const milesPerDegree = 69;

/** Returns pick-up stores for an address, unsorted. There are none for postcodes that begin with "IV". */
export function storesNear({ city, region, country, postcode }: SeedAddress) {
  if (remotePostcode.test(postcode)) return [];
  const centre = positionOf(postcode) ?? leeds;
  const milesPerLongitude = milesPerDegree * Math.cos((centre.latitude * Math.PI) / 180);
  return Array.from({ length: count }, (_, index) => {
    // Distribute the stores evenly around the address, in a spiral.
    const step = (index * 7) % count;
    const miles = 0.4 + 1.5 * Math.sqrt(step);
    const angle = step * 2.4;
    return {
      remoteId: `PN-${postcode.slice(0, 3)}-${index}`,
      companyName: `${shops[index % shops.length]} ${city}`,
      line1: `${3 + index * 7} ${streets[(index * 2) % streets.length]}`,
      line2: '',
      city,
      region,
      country,
      postcode,
      carrier: 'ParcelNook',
      hoursOfOperation: index === 4 ? null : 'Mon to Sat: 7am to 9pm<br/>Sun: 9am to 5pm',
      distanceMiles: Math.floor(miles),
      // The last store has no position, so the app can't show it on the map.
      ...(index < count - 1 && {
        latitude: centre.latitude + (miles * Math.cos(angle)) / milesPerDegree,
        longitude: centre.longitude + (miles * Math.sin(angle)) / milesPerLongitude,
      }),
    };
  });
}
