import { act, renderHook } from '@testing-library/react-native';
import { HoldLocation } from '../../model/checkout/hold_location';
import { geocoder } from '../../platform/geocoder.fake';
import type { Position } from '../../platform/geocoder';
import { settle } from '../../testing/settle';
import { useOrderedStores } from './use_ordered_stores';

afterEach(() => geocoder.reset());

test('sorts pick-up stores by distance from the current address, even if the position of the previous address arrives later', async () => {
  const resolvers = new Map<string, (positions: Position[]) => void>();
  geocoder.findPositions = (address) => new Promise((resolve) => resolvers.set(address, resolve));
  const storeAt = (id: number, latitude: number) =>
    new HoldLocation({ id, latitude, longitude: 0 });
  const [older, newer] = [
    [storeAt(1, 50), storeAt(2, 54)],
    [storeAt(3, 50), storeAt(4, 54)],
  ];
  const { result, rerender } = await renderHook(
    ({ address, found }: { address: string; found: HoldLocation[] }) =>
      useOrderedStores(found, address),
    { initialProps: { address: 'Home', found: older } },
  );
  await rerender({ address: 'Work', found: newer });
  const locate = async (address: string, latitude: number) => {
    await act(() => resolvers.get(address)!([{ latitude, longitude: 0 }]));
    await settle();
    return result.current?.stores.map(({ id }) => id);
  };
  expect(await locate('Work', 55)).toEqual([4, 3]);
  expect(await locate('Home', 49)).toEqual([4, 3]);
});
