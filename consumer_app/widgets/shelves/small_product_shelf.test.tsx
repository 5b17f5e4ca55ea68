import { render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AssortmentBloc } from '../../blocs/assortment_bloc';
import { BasketBloc } from '../../blocs/basket_bloc';
import { AssortmentEventFetch } from '../../blocs/events/bloc_assortment_event';
import { BasketEventFetch } from '../../blocs/events/bloc_basket_event';
import { AssortmentType } from '../../model/product/assortment_type';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { AssortmentShelf } from './assortment_shelf';

afterEach(() => endLifetime('customer'));

test('loads the next page if the basket already contains all products of the first one', async () => {
  const { control } = await localShop();
  const type = AssortmentType.BestSellers;
  const bloc = new AssortmentBloc({ cacheResults: true });
  await statesAfter(bloc, new AssortmentEventFetch(type));
  const firstPage = bloc.listOf(type).items!;
  await control('basket', {
    items: Object.fromEntries(firstPage.map(({ urlString }) => [urlString, 1])),
  });
  const basketBloc = BasketBloc.instance();
  await statesAfter(basketBloc, new BasketEventFetch());

  const Basket = () => (
    <AssortmentShelf
      title="Best sellers"
      assortmentType={type}
      bloc={bloc}
      basketBloc={basketBloc}
      eventPath="basket"
    />
  );
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('basket', async () => Basket)} />
    </SafeAreaProvider>,
  );
  await settle();
  const [next] = bloc.listOf(type).items!.slice(firstPage.length);
  expect(screen.getByRole('link', { name: next!.name! })).toBeOnTheScreen();
});
