import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SubscriptionService } from '../../services/subscription_service';
import { WinePlanService } from '../../services/wine_plan_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { someCaller } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../../widgets/navigation/app_navigation';
import { NextCasePage } from './next_case_page';

afterEach(() => endLifetime('customer'));

const press = async (name: string) => {
  await userEvent.press(screen.getAllByRole('button', { name })[0]!);
  await settle();
};

test('replaces a swapped wine in the case, even if the customer closed the sheet while the swap was in flight', async () => {
  const { holdResponses } = await localShop({}, { emailAddress: 'emma.harding@example.com' });
  const plan = Promise.all([
    SubscriptionService.instance().fetchWinePlanModel(someCaller),
    WinePlanService.instance().fetchCase(someCaller),
  ]);
  await settle();
  const [model, nextCase] = await plan;
  const winePlanModel = model!;
  winePlanModel.batchAssortment!.caseCutOffDate = new Date(2031, 2, 1);
  const { id = 0, name = '' } = nextCase!.mobileProducts![0]!;
  const page = () => <NextCasePage winePlanModel={winePlanModel} />;
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('next_case', async () => page)} />
    </SafeAreaProvider>,
  );
  await settle();
  expect(screen.getByLabelText(name)).toBeOnTheScreen();
  expect(screen.getByText(/make any changes by 1 March 2031\.$/)).toBeOnTheScreen();

  const release = holdResponses(`POST v1/customer/wineplan/case/products/${id}/swap`);
  await press(`Refresh ${name}`);
  await press('Swap');
  await act(() => rootNavigator.pop());
  await settle();
  await act(() => void release(0));
  await settle();
  expect(screen.queryByLabelText(name)).toBeNull();
  expect(screen.getAllByRole('button', { name: /^Refresh / })).toHaveLength(6);
});
