import { act, renderHook } from '@testing-library/react-native';
import { HoldLocation } from '../../model/checkout/hold_location';
import { geocoder } from '../../platform/geocoder.fake';
import type { Position } from '../../platform/geocoder';
import { settle } from '../../testing/settle';
import { useOrderedStores } from './use_ordered_stores';

afterEach(() => geocoder.reset());

test('sorts pick-up stores by distance from the current address, even if the position of the previous address arrives later', async () => {
  const answers = new Map<string, (positions: Position[]) => void>();
  geocoder.answer = (address) => new Promise((resolve) => answers.set(address, resolve));
  const at = (id: number, latitude: number) => new HoldLocation({ id, latitude, longitude: 0 });
  const [older, newer] = [
    [at(1, 50), at(2, 54)],
    [at(3, 50), at(4, 54)],
  ];
  const { result, rerender } = await renderHook(
    ({ address, found }: { address: string; found: HoldLocation[] }) =>
      useOrderedStores(found, address),
    { initialProps: { address: 'Home', found: older } },
  );
  await rerender({ address: 'Work', found: newer });
  const answer = async (address: string, latitude: number) => {
    await act(() => answers.get(address)!([{ latitude, longitude: 0 }]));
    await settle();
    return result.current?.stores.map(({ id }) => id);
  };
  expect(await answer('Work', 55)).toEqual([4, 3]);
  expect(await answer('Home', 49)).toEqual([4, 3]);
});
