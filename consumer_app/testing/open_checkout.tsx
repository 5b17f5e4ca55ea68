import { act, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BasketBloc } from '../blocs/basket_bloc';
import { BasketEventFetchSummary } from '../blocs/events/bloc_basket_event';
import { checkoutRoutes } from '../routes/checkout_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';
import type { ResponseOrHandler } from './back_end';
import { localShop } from './local_shop';
import { settle } from './settle';
import { somePage } from './some_page';

/**
 * Signs a customer in to the local back end, fills the basket with these items, and opens the checkout on top of
 * another page.
 */
export async function openCheckout(
  emailAddress: string,
  responses: Record<string, ResponseOrHandler> = {},
  items: Record<string, number> = { 'wine-liked': 6 },
) {
  const shop = await localShop(responses, { emailAddress });
  await shop.control('basket', { emailAddress, items });
  // Load the number of items in the basket. The checkout compares later numbers with this one, to detect changes made
  // outside of the checkout.
  BasketBloc.instance().emitEvent(new BasketEventFetchSummary({ skipIfRecent: true }));
  await render(
    <SafeAreaProvider>
      <AppNavigation first={somePage} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  await act(() => void rootNavigator.push(checkoutRoutes.checkout, {}));
  await settle();
  return shop;
}
