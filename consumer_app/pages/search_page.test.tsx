import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BottomNavigationBloc } from '../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../blocs/events/bloc_bottom_navigation_event';
import { RecentSearchEventAdd } from '../blocs/events/bloc_recent_search_event';
import { RecentSearchBloc } from '../blocs/recent_search_bloc';
import { coreRoutes } from '../routes/core_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

const press = async (role: string, name: string | RegExp) => {
  await userEvent.press(screen.getAllByRole(role as 'button', { name }).at(-1)!);
  await settle();
};

const followLink = async (filterWineStyle = 'Rose') => {
  await act(() => {
    const event = new BottomNavigationEventNavigate(['/explore'], { filterWineStyle });
    BottomNavigationBloc.instance().emitEvent(event);
  });
  await settle(2000);
};

const showShop = async () => {
  await render(
    <SafeAreaProvider>
      <AppNavigation first={coreRoutes.shell} />
    </SafeAreaProvider>,
  );
  await settle(2000);
};

const openReds = async () => {
  await press('tab', 'Search');
  await press('link', 'All reds');
};

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

test.each<[string, () => Promise<void>]>([
  [
    'launches the app',
    async () => {
      const event = new BottomNavigationEventNavigate(['/explore'], { filterWineStyle: 'Rose' });
      BottomNavigationBloc.instance().emitEvent(event);
      await showShop();
    },
  ],
  [
    'is opened while other results are visible',
    async () => {
      await showShop();
      await openReds();
      await followLink();
    },
  ],
  [
    'is opened after another link, while another tab is visible',
    async () => {
      await showShop();
      await followLink('Big Red');
      await press('tab', 'Home');
      await followLink();
    },
  ],
  [
    'is opened while the filters of other results are visible',
    async () => {
      await showShop();
      await openReds();
      await press('button', 'Filter');
      expect(screen.getByText('Total results:')).toBeOnTheScreen();
      // Simulates the router, which closes all pages on top of the tabs before it selects a tab.
      await act(() => rootNavigator.popToFirst());
      await followLink();
    },
  ],
])('shows the results of a search link that %s', async (_, openLink) => {
  const { calls } = await localShop();
  await openLink();
  // Wait until the code of the pages has loaded.
  await settle();
  const latestSearch = () => calls.filter((call) => call.startsWith('POST pagedSearch')).at(-1);
  expect(latestSearch()).toContain('filterWineStyle=Rose');
  expect(screen.getByRole('button', { name: 'Armand Delestrac Grenache Rosé' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /Tempranillo/ })).toBeNull();

  // Also check that the results can be sorted, and that "Clear search" shows the categories again.
  await press('button', 'Sort');
  await press('radio', 'Price: low to high');
  expect(latestSearch()).toContain('sortWines=priceLow');
  await press('button', 'Clear search');
  expect(screen.queryByRole('button', { name: 'Sort' })).toBeNull();
  expect(screen.getByText('Wine by style')).toBeOnTheScreen();
});

test('shows the categories again after the customer has left the results of a typed search', async () => {
  await localShop();
  await showShop();
  await press('tab', 'Search');
  const field = screen.getByPlaceholderText('Search by grape, country...');
  await userEvent.type(field, 'malbec', { submitEditing: true });
  await settle();
  expect(screen.getByRole('button', { name: 'Sort' })).toBeOnTheScreen();

  await press('tab', 'Search');
  expect(screen.queryByText('Recent searches')).toBeNull();
  expect(screen.getByText('Wine by style')).toBeOnTheScreen();
});

test.each([
  ['a visit to another tab', ['Home', 'Search']],
  ['a second tap on the search tab', ['Search']],
])('returns from the focused search field to the categories after %s', async (_, tabs) => {
  await localShop();
  await showShop();
  await press('tab', 'Search');
  await fireEvent(screen.getByPlaceholderText('Search by grape, country...'), 'focus');
  const reds = () => screen.queryByRole('link', { name: 'All reds' });
  expect(reds()).toBeNull();
  for (const tab of tabs) await press('tab', tab);
  expect(reds()).toBeOnTheScreen();
});

test.each([
  ['search page', false],
  ['results page', true],
])('keeps suggestions while text is added or deleted at the end (%s)', async (_, hasResults) => {
  const { holdResponses } = await localShop();
  await showShop();
  if (hasResults) await openReds();
  else await press('tab', 'Search');
  const field = screen.getAllByPlaceholderText('Search by grape, country...').at(-1)!;
  const type = async (text: string) => {
    await fireEvent.changeText(field, text);
    await settle();
  };
  await fireEvent(field, 'focus');
  await type('dig');
  const suggestion = screen.getByRole('link', { name: /Ditch Digger/ });
  holdResponses('GET autocomplete');
  for (const text of ['digg', 'di']) {
    await type(text);
    expect(screen.getByRole('link', { name: /Ditch Digger/ })).toBe(suggestion);
  }
  await fireEvent.changeText(field, 'riesling');
  expect(screen.queryByRole('link', { name: /Ditch Digger/ })).toBeNull();
  await type('diva');
  expect(screen.queryByRole('link', { name: /Ditch Digger/ })).toBeNull();
});

test('shows no suggestions until the suggestions for two letters have loaded', async () => {
  const { holdResponses } = await localShop();
  await showShop();
  await press('tab', 'Search');
  const field = screen.getByPlaceholderText('Search by grape, country...');
  await fireEvent(field, 'focus');
  await fireEvent.changeText(field, 'd');
  await settle();
  holdResponses('GET autocomplete');
  await fireEvent.changeText(field, 'di');
  await settle();
  expect(screen.queryAllByRole('link')).toEqual([]);
});

test.each<[string, boolean, () => unknown]>([
  ['search page', false, () => screen.getByRole('link', { name: /Ditch Digger/ })],
  ['results page', true, () => screen.getByRole('button', { name: /Ditch Digger/ })],
])(
  'searches for the tapped recent search, not for the letters typed just before the tap (%s)',
  async (_, hasResults, findResult) => {
    await localShop();
    RecentSearchBloc.instance().emitEvent(new RecentSearchEventAdd('digger'));
    await showShop();
    if (hasResults) await openReds();
    else await press('tab', 'Search');
    const field = screen.getAllByPlaceholderText('Search by grape, country...').at(-1)!;
    await fireEvent(field, 'focus');
    await fireEvent.changeText(field, 'r');
    await settle();
    await fireEvent.changeText(field, 'ri');
    await press('button', 'digger');
    expect(findResult()).toBeOnTheScreen();
    expect(field).toHaveDisplayValue('digger');
  },
);

test('reloads a failed search after a tap on the error', async () => {
  const { responses } = await localShop({ 'POST pagedSearch': noResponse });
  await showShop();
  await openReds();
  delete responses['POST pagedSearch'];
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  expect(screen.getByRole('button', { name: 'Sort' })).toBeOnTheScreen();
});

test('hides the button to sort if no response has contained sort orders', async () => {
  const { ownResponse } = await localShop({
    'POST pagedSearch': async (request) => {
      const response = await ownResponse(request);
      const { responseData, ...envelope } = JSON.parse(response.body);
      const sorts = [{ name: 'sortWines' }];
      return {
        ...response,
        body: JSON.stringify({ ...envelope, responseData: { ...responseData, sorts } }),
      };
    },
  });
  await showShop();
  await openReds();
  expect(screen.getByRole('button', { name: 'Filter' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Sort' })).toBeNull();
});
