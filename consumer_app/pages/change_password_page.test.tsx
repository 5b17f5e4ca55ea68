import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import { accountRoutes } from '../routes/account_routes';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settle } from '../testing/settle';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';

const updateRequest = 'POST customer/updatePassword';

async function openPage(response: ResponseOrHandler) {
  const backEnd = scriptedBackEnd({
    'GET v1/customer/orders/last': { status: 404 },
    'GET content/liveperson-enabled': { status: 404 },
    [updateRequest]: response,
  });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={accountRoutes.settings} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  await userEvent.press(screen.getByText('Change password'));
  await settle();
  return backEnd;
}

async function send() {
  await userEvent.press(screen.getByRole('button', { name: 'Update password' }));
  await settle();
}

async function fillIn() {
  await userEvent.type(screen.getByLabelText('Current password'), 'Vineyard7', {
    submitEditing: true,
  });
  expect(screen.queryByText('Enter a valid password')).toBeNull();
  await userEvent.type(screen.getByLabelText('Password (8+ characters)'), 'Garnacha8?');
  await userEvent.type(screen.getByPlaceholderText('Confirm new password'), 'Garnacha8?');
  await send();
}

test('hides the error of a refused password change once another attempt succeeds', async () => {
  const refusal = 'Your current password isn’t right.';
  const body = { metaData: { responseCode: 299, responseMessage: refusal } };
  const { responses } = await openPage({ body: JSON.stringify(body) });
  expect(screen.getByRole('header', { name: 'Change password' })).toBeOnTheScreen();
  await fillIn();
  expect(screen.getByText(refusal)).toBeOnTheScreen();

  responses[updateRequest] = {};
  await send();
  expect(screen.getByText('Your password has been updated')).toBeOnTheScreen();
  expect(screen.queryByText(refusal)).toBeNull();
});

test('shows an error after a failed password change, without sending the passwords to analytics', async () => {
  const { tracked } = await openPage({ status: 500 });
  await fillIn();
  const properties = tracked.map((event) => (event as HeapEventTrack).properties?.());
  expect(JSON.stringify(properties)).toMatch(/updatePassword(?!.*(Vineyard7|Garnacha8))/);
  expect(screen.getByText('Could not update password at this time')).toBeOnTheScreen();
});

test('tries to sign in with the new password after a lost response, to check whether the password was changed', async () => {
  const { responses } = await openPage(noResponse);
  responses['POST login'] = { status: 299 };
  await fillIn();
  await settle(11_000);
  expect(screen.getByRole('button', { name: 'Update password' })).toBeOnTheScreen();
  responses['POST login'] = { data: { customer: { id: 7 }, token: 'new' } };
  await send();
  await settle(11_000);
  expect(screen.getByText('Your password has been updated')).toBeOnTheScreen();
});
