import type { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import { HoldLocation } from '../model/checkout/hold_location';
import { geocoder } from '../platform/geocoder.fake';
import { scriptedBackEnd } from '../testing/back_end';
import { LocationService } from './location_service';

const bath = { latitude: 51.38, longitude: -2.36 };
const service = new LocationService();

afterEach(() => geocoder.reset());

test('sorts pick-up stores by distance, and those without coordinates last', () => {
  const at = (id: number, latitude?: number, longitude?: number) =>
    new HoldLocation({ id, latitude, longitude });
  // At this latitude, a degree of longitude is shorter than a degree of latitude.
  const stores = [at(1), at(2, 51.39, -2.36), at(3, 51.38, -2.346), at(4), at(5, 51.38, -2.36)];
  const ordered = service.orderLocationsByDistance(bath, stores);
  expect(ordered.map(({ id }) => id)).toEqual([5, 3, 2, 1, 4]);
  expect(stores[0]?.id).toBe(1);
});

const lost = expect.objectContaining({ address: '1 High Street', error: 'Error: Lost' });

test.each([
  ['the first match', () => [bath, { latitude: 0, longitude: 0 }], bath, []],
  ['undefined without a match', () => [], undefined, []],
  ['undefined if the geocoder fails', () => Promise.reject(new Error('Lost')), undefined, [lost]],
])('looks up the position of an address, and returns %s', async (_, find, position, failures) => {
  jest.spyOn(console, 'log').mockImplementation();
  const { tracked } = scriptedBackEnd({});
  geocoder.findPositions = find;
  expect(await service.getLocationFromAddress('1 High Street')).toEqual(position);
  const properties = tracked.map((event) => (event as HeapEventTrack).properties?.());
  expect(properties).toEqual(failures);
});

test("returns no position for an address if the app may not access the customer's location", async () => {
  geocoder.isGranted = false;
  geocoder.findPositions = () => [bath];
  expect(await service.getLocationFromAddress('1 High Street')).toBeUndefined();
});
