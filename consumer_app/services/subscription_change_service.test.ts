import { Address } from '../model/checkout/address';
import { CreditCard } from '../model/cards/credit_card';
import { someCaller } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { SubscriptionChangeService } from './subscription_change_service';
import { WinePlanService } from './wine_plan_service';

const service = SubscriptionChangeService.instance();
const [from, to] = [1, 2].map((id) => Address.fromJson({ id }));

test.each([
  ['PUT account/subscriptions/1/details', () => service.updateNextCaseDetails(1, {}, someCaller)],
  [
    'PUT account/subscriptions/cards.json',
    () => service.updateSubscriptionCard([1], CreditCard.fromJson({ id: 1 }), someCaller),
  ],
  [
    'PUT account/subscriptions/addresses.json',
    () => service.updateSubscriptionAddress([1], { from: from!, to: to! }, someCaller),
  ],
  ['POST v1/customer/wineplan/cancel', () => WinePlanService.instance().cancel(someCaller)],
])('treats the login page of a captive portal as a lost response to %s', async (call, change) => {
  const { control } = await localShop();
  const [method, path] = call.split(' ');
  await control('fault', { method, path, fault: 'text', value: '<html>Please sign in</html>' });
  expect(await change()).toBe('lost');
});
