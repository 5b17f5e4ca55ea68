import { act, render } from '@testing-library/react-native';
import { SubscriptionPricePoint } from '../model/subscription/subscription_price_point';
import { signupRoutes } from '../routes/signup_routes';
import { FirstCaseService } from '../services/first_case_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { someCaller } from './back_end';
import { localShop } from './local_shop';
import { settle } from './settle';
import { somePage } from './some_page';

/** Opens the last page of the Wine Cellaro sign-up, with a first case assembled by the shop. */
export async function openCellaroDetails({ quantity = 6, frequency = 2 } = {}): Promise<void> {
  const pricePoint = new SubscriptionPricePoint({ id: 5, description: '£7 to £10' });
  const service = FirstCaseService.instance();
  const productId = (await service.fetchWineCellaroFirstCaseProductId(quantity, someCaller))!;
  const request = { caseSize: quantity, pricePoint, productId };
  const firstCase = (await service.fetchFirstCase(request, someCaller))!;
  const tempCart = (await service.fetchTemporaryCart(productId, undefined, someCaller))!;
  firstCase.id = productId;

  await render(<AppNavigation first={somePage} />);
  const choice = { quantity, frequency, pricePoint, firstCase, tempCart };
  await act(() => void rootNavigator.push(signupRoutes.wineCellaroDetailConf, choice));
  await settle();
}

export async function openCellaroSignup(
  emailAddress: string,
  choice?: { quantity?: number; frequency?: number },
) {
  const shop = await localShop({}, { emailAddress });
  await openCellaroDetails(choice);
  return { ...shop, customer: shop.shop.shop.customerByEmail(emailAddress)! };
}
