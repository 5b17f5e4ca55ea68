import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BasketBloc } from '../../blocs/basket_bloc';
import { BasketEventFetch, BasketEventFetchSummary } from '../../blocs/events/bloc_basket_event';
import { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { somePage } from '../../testing/some_page';
import { AppNavigation } from '../navigation/app_navigation';
import { FreeBottlePromo } from './free_bottle_promo';
import { showFreeBottleSwapper } from './show_swapper';

afterEach(() => endLifetime('customer'));

const cava = { id: 20133, name: 'Nine Years Cava', urlString: 'wine-film', listPrice: 17.5 };
const offer = FreeBottleResponse.fromJson({ freeBottle: { id: 7301, chosenProduct: cava } });

test.each([
  ['was lost', noResponse],
  ['could not be parsed', { data: {} }],
])(
  'shows the free bottle when the customer retries after the response with the basket %s',
  async (_, response) => {
    const { responses } = await localShop({ 'GET cart/details': response });
    BasketBloc.instance().emitEvent(
      new BasketEventFetch({ showFetching: true, skipIfRecent: true }),
    );
    BasketBloc.instance().emitEvent(new BasketEventFetchSummary({ skipIfRecent: true }));
    await render(
      <SafeAreaProvider>
        <FreeBottlePromo offer={offer} />
      </SafeAreaProvider>,
    );
    await settle();
    delete responses['GET cart/details'];
    await userEvent.press(screen.getByText(/tap to refresh/));
    await settle();
    expect(screen.getByText(/^Free bottle of Nine Years Cava/)).toBeOnTheScreen();
  },
);

test('opens one sheet to choose a free bottle on a double tap', async () => {
  await localShop();
  await render(<AppNavigation first={somePage} />);
  await act(() => {
    showFreeBottleSwapper(offer);
    showFreeBottleSwapper(offer);
  });
  await settle();
  const sheets = screen.getAllByText(/stick or swap/, { includeHiddenElements: true });
  expect(sheets).toHaveLength(1);
});
