import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { systemBack } from '../../../platform/system_back.fake';
import { AppNavigation } from '../../navigation/app_navigation';
import { pageRoute } from '../../../shared/navigation/page_route';
import { showAlertDialog } from './alert_dialog';
import type { DialogOptions } from './dialog';

const page = pageRoute('page', async () => () => <Text>The page</Text>);

async function openDialog(options: Pick<DialogOptions<boolean>, 'dismissible' | 'onBack'> = {}) {
  await page.load();
  await render(<AppNavigation first={page} />);
  const results: unknown[] = [];
  await act(async () => {
    const result = showAlertDialog<boolean>({
      title: 'Remove card?',
      buttons: [
        { label: 'Cancel', result: false },
        { label: 'Remove', result: true },
        { label: 'More', staysOpen: true },
      ],
      ...options,
    });
    void result.then((value) => results.push(value));
  });
  return results;
}

const pressOutside = () => userEvent.press(screen.getByLabelText('Dismiss'));
const goBack = () => act(async () => void systemBack.press());
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

test.each([
  ['Cancel', [false]],
  ['Remove', [true]],
  ['More', []],
])(
  'returns the result of a pressed button only if the button closes the dialog: "%s", %j',
  async (name, expected) => {
    const results = await openDialog();
    await press(name);
    expect(results).toEqual(expected);
  },
);

test.each<[string, () => Promise<void>, Parameters<typeof openDialog>[0], unknown[]]>([
  ['closes the dialog after a tap outside', pressOutside, {}, [undefined]],
  [
    'keeps the dialog open after a tap outside if `dismissible` is false',
    pressOutside,
    { dismissible: false },
    [],
  ],
  [
    "closes the dialog on the system's back action, even if `dismissible` is false",
    goBack,
    { dismissible: false },
    [undefined],
  ],
  [
    'keeps the dialog open on the back action if `onBack` does nothing',
    goBack,
    { onBack: () => {} },
    [],
  ],
  [
    'returns the value that `onBack` closes the dialog with',
    goBack,
    { onBack: (close) => close(false) },
    [false],
  ],
])('%s', async (_, leave, options, expected) => {
  const results = await openDialog(options);
  await leave();
  expect(results).toEqual(expected);
});
