import { act, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BasketBloc } from '../blocs/basket_bloc';
import { BasketEventFetchSummary } from '../blocs/events/bloc_basket_event';
import { checkoutRoutes } from '../routes/checkout_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar';
import type { Answer } from './back_end';
import { localShop } from './local_shop';
import { settle } from './settle';
import { somePage } from './some_page';

/** A customer of the local shop looks at the checkout with these items, above another page. */
export async function openCheckout(
  emailAddress: string,
  answers: Record<string, Answer> = {},
  items: Record<string, number> = { 'wine-liked': 6 },
) {
  const shop = await localShop(answers, { emailAddress });
  await shop.control('basket', { emailAddress, items });
  // For the badge of the basket's tab, whose number the checkout compares with its own.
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
