import type { SeedAddress } from './customer.ts';

const streets = ['High Street', 'Station Road', 'Market Place', 'Mill Lane', 'Church Walk'];
const shops = ['Corner Post', 'Daily Bread', 'Pennywise News', 'The Parcel Counter', 'Fuel & Go'];
const remotePostcode = /^IV/;

/** The stores that keep orders near an address. In the Highlands there are none. */
export function storesNear({ city, region, country, postcode }: SeedAddress) {
  if (remotePostcode.test(postcode)) return [];
  return Array.from({ length: 24 }, (_, index) => ({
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
    distanceMiles: Math.floor(index / 3),
    // Nobody has measured where the last one is.
    ...(index < 23 && {
      latitude: 51.38 + index * 0.004,
      longitude: -2.36 + (index % 5) * 0.006,
    }),
  }));
}
