import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { systemBack } from '../../../platform/system_back.fake';
import { AppNavigation } from '../../navigation/app_navigation';
import { pageRoute } from '../../../shared/navigation/page_route';
import { showAlertDialog } from './alert_dialog';

const page = pageRoute('page', async () => () => <Text>The page</Text>);

async function openDialog(dismissible?: boolean) {
  await page.load();
  await render(<AppNavigation first={page} />);
  const answers: unknown[] = [];
  await act(async () => {
    const answer = showAlertDialog<boolean>({
      title: 'Remove card?',
      buttons: [
        { label: 'Cancel', result: false },
        { label: 'Remove', result: true },
        { label: 'More', staysOpen: true },
      ],
      ...(dismissible !== undefined && { dismissible }),
    });
    void answer.then((value) => answers.push(value));
  });
  return answers;
}

const pressOutside = () => userEvent.press(screen.getByLabelText('Dismiss'));
const goBack = () => act(async () => void systemBack.press());
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

test.each([
  ['Cancel', [false]],
  ['Remove', [true]],
  ['More', []],
])('"%s" answers %j', async (name, expected) => {
  const answers = await openDialog();
  await press(name);
  expect(answers).toEqual(expected);
});

test.each([
  ['a tap outside', pressOutside],
  ["the system's back action", goBack],
])('%s closes only a dialog that may be dismissed', async (_, dismiss) => {
  const answers = await openDialog();
  await dismiss();
  expect(answers).toEqual([undefined]);
  await screen.unmount();

  const unanswered = await openDialog(false);
  await dismiss();
  expect(unanswered).toEqual([]);
  await press('Remove');
  expect(unanswered).toEqual([true]);
});
