import { act, render, screen } from '@testing-library/react-native';
import { MyProductsType } from '../blocs/events/bloc_my_products_event';
import { ProductService } from '../services/product_service';
import { pageRoute } from '../shared/navigation/page_route';
import { someCaller } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { MyProductsPage } from './my_products_page';

test('removes a wine from the list of favourites when it is unmarked on another page', async () => {
  await localShop();
  const favourites = () => <MyProductsPage type={MyProductsType.favourites} />;
  await render(<AppNavigation first={pageRoute('favourites', async () => favourites)} />);
  await settle();
  const isShown = () => screen.queryByText('Marisol Vega Old Bush Garnacha') !== null;
  expect(isShown()).toBe(true);

  const service = ProductService.instance();
  const removeFavourite = () =>
    service.putOnList('favourite', 'marisol-vega-garnacha-2023', false, someCaller);
  await act(async () => void removeFavourite());
  await settle();
  expect(isShown()).toBe(false);
});
