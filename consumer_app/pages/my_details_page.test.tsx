import { act, render, screen, userEvent } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { photoPicker } from '../platform/photo_picker.fake';
import { pictureReducer } from '../platform/picture_reducer.fake';
import { accountRoutes } from '../routes/account_routes';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { jpeg, shopWithUploads } from '../testing/uploads';
import { AppNavigation } from '../widgets/navigation/app_navigation';

async function open() {
  await render(<AppNavigation first={accountRoutes.settings} />);
  await settle();
  await press('My details');
}

test('restores the typed text and the new photo if Android has terminated the app while the camera was open', async () => {
  const { calls, session } = await shopWithUploads();
  await open();
  await userEvent.type(screen.getByLabelText('First name'), 'Emily');
  photoPicker.choices.push('me.jpg');
  photoPicker.killsApp = true;
  await press('Add');
  await press('Select');
  expect(photoPicker.requests).toEqual(['camera']);
  for (const copy of photoPicker.copies) pictureReducer.files.set(copy, jpeg);
  await screen.unmount();

  calls.length = 0;
  await open();
  expect(screen.getByLabelText('First name')).toHaveDisplayValue('Emily');
  expect(calls).toContain('POST customer/upload_image');
  expect(photoPicker.copies.size).toBe(0);

  await act(() => session.updateLocalValues(new Date(1900, 0, 1)));
  expect(screen.getByText('Date of birth: Not given')).toBeOnTheScreen();
  await press('Save changes');
  expect(screen.getByText('Please enter your date of birth.')).toBeOnTheScreen();
  expect(calls).not.toContain('POST customer/details');
});

test('keeps the form open if the customer types while their changes are being saved', async () => {
  const { holdResponses } = await shopWithUploads();
  await open();
  const release = holdResponses('POST customer/details');
  for (const [field, name] of [
    ['First name', 'Emily'],
    ['Last name', 'Hart'],
  ] as const) {
    await userEvent.type(screen.getByLabelText(field), name);
    if (name === 'Emily') await press('Save changes');
  }
  expect(screen.getByRole('combobox', { name: /^Title/ })).toBeDisabled();
  expect(screen.queryByRole('button', { name: /^Date of birth/ })).toBeNull();
  void release(0);
  await settle();
  expect(screen.getByLabelText('Last name')).toHaveDisplayValue('Hart');
  await press('Save changes');
  void release(1);
  await settle();
  expect(screen.queryByLabelText('Last name')).toBeNull();
});

test('moves the save button into the scrolling form while the keyboard is open', async () => {
  await shopWithUploads();
  await open();
  const scrolls = () => {
    let view = screen.getByRole('button', { name: 'Save changes' }).parent;
    while (view && view.type !== 'RCTScrollView') view = view.parent;
    return view !== null;
  };
  const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 300 };
  for (const [event, isKeyboardOpen] of [
    ['keyboardDidShow', true],
    ['keyboardDidHide', false],
  ] as const) {
    await act(() => DeviceEventEmitter.emit(event, { duration: 0, endCoordinates }));
    expect(scrolls()).toBe(isKeyboardOpen);
  }
});
