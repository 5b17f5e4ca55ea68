import { act, renderHook } from '@testing-library/react-native';
import { AssortmentType } from '../../model/product/assortment_type';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { useAssortment } from './use_assortment';

const address = (page: number) =>
  `GET wines/assortment?page=${page}&assortmentName=frontPageBestSellers`;
const page = (name: string, moreToLoad: boolean) => ({
  data: { products: [{ name }], moreToLoad },
});

test('asks for no page after the last one, however often the list comes to its end', async () => {
  const { calls } = scriptedBackEnd({
    [address(0)]: page('Rioja', true),
    [address(1)]: page('Cava', false),
    [address(2)]: { status: 404 },
  });
  const { result } = await renderHook(() => useAssortment(AssortmentType.BestSellers));
  await settle();
  for (let ends = 0; ends < 3; ends++) {
    await act(() => result.current.loadMore());
    await settle();
  }
  expect(result.current.products.map(({ name }) => name)).toEqual(['Rioja', 'Cava']);
  expect(calls).toEqual([address(0), address(1)]);
});
