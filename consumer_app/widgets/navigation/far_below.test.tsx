import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { settle } from '../../testing/settle';
import { ListShelf } from '../shelves/list_shelf';
import { KeptPlace, useStayInPlace } from '../ui_library/page/kept_place';
import { AppNavigation } from './app_navigation';
import { farBelowDelay } from './far_below';

const find = (text: string) => screen.queryByText(text, { includeHiddenElements: true });

async function goOn(pages: number): Promise<void> {
  for (let page = 0; page < pages; page++) {
    const next = pageRoute('next', async () => () => <Text>Next</Text>);
    await act(() => void rootNavigator.push(next, {}));
  }
  await settle(2 * farBelowDelay);
}

test('what is much goes while its page is far below, and is back before the page is', async () => {
  const wall = pageRoute('wall', async () => () => (
    <KeptPlace>
      <Text>Posts</Text>
    </KeptPlace>
  ));
  await render(<AppNavigation first={wall} />);
  await goOn(2);
  expect(find('Posts')).toBeOnTheScreen();

  await goOn(1);
  expect(find('Posts')).toBeNull();

  await act(() => void rootNavigator.pop());
  await settle();
  expect(find('Posts')).toBeOnTheScreen();
});

test('what would not be the same stays, and so do the places of a shelf', async () => {
  function Film() {
    useStayInPlace();
    return <Text>Film</Text>;
  }
  const page = pageRoute('page', async () => () => (
    <>
      <KeptPlace>
        <KeptPlace>
          <Film />
        </KeptPlace>
      </KeptPlace>
      <ListShelf
        items={['Rioja']}
        keyOf={(wine) => wine}
        renderItem={(wine) => <Text>{wine}</Text>}
        placeholder={<Text>Wine</Text>}
        list={{ items: [], hasMore: false, hasFailed: false }}
        onLoad={() => {}}
      />
    </>
  ));
  await render(<AppNavigation first={page} />);
  const cell = find('Rioja')!.parent!.parent!;
  await goOn(3);
  expect(find('Film')).toBeOnTheScreen();
  expect(find('Rioja')).toBeNull();
  expect(cell).toHaveStyle({ width: 390 });
});
