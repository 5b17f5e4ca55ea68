import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ShelfController } from '../../shared/shelf_controller';
import { settle } from '../../testing/settle';
import { Shelf } from './shelf';

test('loads more items near the end of a shelf, but not while an item has the keyboard focus', async () => {
  const controller = new ShelfController();
  const onLoad = jest.fn();
  const shelf = (...wines: string[]) => (
    <Shelf
      controller={controller}
      placeholder={<Text>Placeholder</Text>}
      items={wines.map((wine) => (
        <Text key={wine}>{wine}</Text>
      ))}
      list={{ items: wines, hasMore: true, hasFailed: false }}
      onLoad={onLoad}
    />
  );
  await render(shelf('Rioja'));
  expect(onLoad).toHaveBeenCalledTimes(1);

  const wine = (name: string) => screen.getByText(name);
  await fireEvent(wine('Rioja'), 'focus', {});
  await screen.rerender(shelf('Rioja', 'Cava'));
  await fireEvent(wine('Rioja'), 'blur');
  await fireEvent(wine('Cava'), 'focus', {});
  await settle();
  expect(onLoad).toHaveBeenCalledTimes(1);

  await fireEvent(wine('Cava'), 'blur');
  await settle();
  expect(onLoad).toHaveBeenCalledTimes(2);
});
