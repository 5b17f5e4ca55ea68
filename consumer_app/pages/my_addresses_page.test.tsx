import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { addressRoutes } from '../routes/address_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';

afterEach(() => endLifetime('app'));

async function openAddresses(emailAddress: string) {
  const shop = await localShop({}, { emailAddress });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={addressRoutes.myAddresses} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  const { addresses } = shop.shop.shop.customerByEmail(emailAddress)!;
  return { ...shop, addresses };
}

const fill = (label: string, text: string) => userEvent.type(screen.getByLabelText(label), text);

test('removes an address only after the customer has confirmed the removal', async () => {
  const { addresses } = await openAddresses('emma.harding@example.com');
  await press(/Cooper’s Wharf/);
  await press('Remove');
  expect(screen.getByText(/permanently remove 3rd Floor, 62 Cooper’s Wharf/)).toBeOnTheScreen();
  await press('Cancel');
  expect(addresses).toHaveLength(2);
  await press(/Cooper’s Wharf/);
  await press('Remove');
  await press('Remove');
  expect(screen.getByText('Address has been removed')).toBeOnTheScreen();
  expect(addresses).toHaveLength(1);
  // A customer's only address can't be removed, and is the default for billing and delivery. So it has no actions.
  expect(screen.queryByRole('button', { name: /Larkfield Buildings/ })).toBeNull();
});

test('keeps asking for a replacement of an address when the removal of another one succeeds', async () => {
  const { addresses, holdResponses } = await openAddresses('hamish.rennie@example.com');
  const release = holdResponses('POST customer/remove_address');
  await press(/Bank Row/);
  await press('Remove');
  await press('Remove');
  await press(/Victoria Street/);
  await press('Remove');
  void release(0);
  await settle();
  await press('Update subscription and delete');
  void release(1);
  await settle();
  expect(screen.queryByText(/following subscriptions/)).toBeNull();
  expect(addresses.map(({ id }) => id)).toEqual([310902, 310903]);
});

async function fillForm() {
  await press('Add a new address');
  await fill('Addressee', 'Jo Marsh');
  await fill('Line 1', '1 Canal Row');
  await fill('City', 'Bath');
  await fill('Postcode', 'BA1 1AA');
}

test('shows a new address even if the customer closes the form while it is being saved', async () => {
  const { holdResponses } = await openAddresses('emma.harding@example.com');
  await fillForm();
  const release = holdResponses('POST customer/address/add');
  await press('Add a new address');
  await act(() => rootNavigator.pop());
  await settle();
  expect(screen.queryByText(/1 Canal Row/)).toBeNull();
  void release(0);
  await settle();
  expect(screen.getByText(/^1 Canal Row/)).toBeOnTheScreen();
  expect(screen.getByText('Address has been added')).toBeOnTheScreen();
});

test('shows a new address when the customer leaves the form, even if the response to saving the address was lost', async () => {
  const { responses, ownResponse } = await openAddresses('emma.harding@example.com');
  await fillForm();
  responses['POST customer/address/add'] = async (request) => {
    await ownResponse(request);
    responses['GET customer/addresses'] = noResponse;
    return noResponse();
  };
  await press('Add a new address');
  await settle(11_000);
  delete responses['GET customer/addresses'];
  await act(() => rootNavigator.pop());
  await settle();
  expect(screen.getByText(/^1 Canal Row/)).toBeOnTheScreen();
  expect(screen.queryByText('Address has been added')).toBeNull();
});

test("requires a country if the customer's country is unknown", async () => {
  const { addresses } = await openAddresses('import66002@example.com');
  expect(screen.getByText('You have no addresses')).toBeOnTheScreen();
  await press('Add a new address');
  await fill('Addressee', 'Jo Marsh');
  await fill('Line 1', '1 Canal Row');
  await press('Add a new address');
  expect(screen.getByText('Please enter a city')).toBeOnTheScreen();
  await fill('City', 'Bath');
  await press('Add a new address');
  expect(screen.getAllByText('Please choose a country')).toHaveLength(2);

  expect(addresses).toEqual([]);
  expect(screen.getByLabelText('Line 1')).toHaveDisplayValue('1 Canal Row');
});
