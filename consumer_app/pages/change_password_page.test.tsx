import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { tabRoutes } from '../routes/tab_routes';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { TabItem } from '../tab_helper';
import { scriptedBackEnd } from '../testing/back_end';
import { settle } from '../testing/settle';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar';

test('after a second, right attempt the customer no longer reads that the first was wrong', async () => {
  const refusal = 'Your current password isn’t right.';
  const { answers } = scriptedBackEnd({
    'GET v1/customer/orders/last': { status: 404 },
    'POST customer/updatePassword': {
      body: JSON.stringify({ metaData: { responseCode: 299, responseMessage: refusal } }),
    },
  });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={tabRoutes[TabItem.profile]} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  await userEvent.press(screen.getByText('Change password'));
  await settle();
  expect(screen.getByRole('header', { name: 'Change password' })).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText('Current password'), 'Vineyard7', {
    submitEditing: true,
  });
  expect(screen.queryByText('Enter a valid password')).toBeNull();
  await userEvent.type(screen.getByLabelText('Password (8+ characters)'), 'Garnacha8?');
  await userEvent.type(screen.getByPlaceholderText('Confirm new password'), 'Garnacha8?');
  await userEvent.press(screen.getByRole('button', { name: 'Update password' }));
  await settle();
  expect(screen.getByText(refusal)).toBeOnTheScreen();

  answers['POST customer/updatePassword'] = {};
  await userEvent.press(screen.getByRole('button', { name: 'Update password' }));
  await settle();
  expect(screen.getByText('Your password has been updated')).toBeOnTheScreen();
  expect(screen.queryByText(refusal)).toBeNull();
});
