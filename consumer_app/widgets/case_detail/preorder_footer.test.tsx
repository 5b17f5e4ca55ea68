import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Case } from '../../model/product/case';
import { pageRoute } from '../../shared/navigation/page_route';
import { emptyShop, scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { PreorderFooter } from './preorder_footer';

test('adds a pre-ordered case to the basket only once on a double tap', async () => {
  const { calls } = scriptedBackEnd({
    ...emptyShop,
    'POST cart/add': () => new Promise((resolve) => setTimeout(() => resolve({}), 2000)),
    'GET cart/summary': { data: { cart: {} } },
  });
  const product = new Case({ id: 7, name: 'First Release', stockLevel: 3, preOrderPrice: 120 });
  const first = pageRoute('test', async () => () => <PreorderFooter product={product} />);
  await render(
    <SafeAreaProvider>
      <AppNavigation first={first} />
    </SafeAreaProvider>,
  );
  const button = await screen.findByRole('button', { name: 'Pre-order (£120)' });
  await userEvent.press(button);
  await userEvent.press(button);
  await settle(3000);
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(1);
});
