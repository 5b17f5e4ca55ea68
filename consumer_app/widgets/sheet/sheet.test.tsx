import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { screen as device } from '../../platform/screen.fake';
import { systemBack } from '../../platform/system_back.fake';
import { tapAt } from '../../testing/tap_at';
import { AppNavigation } from '../navigation/app_navigation';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { HeightAdaptingAnimatedSwitcher, useSwitcher } from './height_adapting_animated_switcher';
import { SheetModalAppBar } from './sheet_modal_app_bar';
import {
  showVariableModalBottomSheet,
  showVariableModalBottomSheetOrDialog,
} from './variable_height_modal';

const page = (name: string) => pageRoute(name, async () => () => <Text>{name}</Text>);

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function openAndSettle<T>(open: () => Promise<T>): Promise<{ result: Promise<T> }> {
  let result!: Promise<T>;
  await act(() => void (result = open()));
  await settle();
  return { result };
}

async function press(name: string): Promise<void> {
  await userEvent.press(screen.getByText(name));
  await settle();
}

async function goBack(): Promise<void> {
  await act(() => systemBack.press());
  await settle();
}

function Menu() {
  const switcher = useSwitcher();
  return (
    <>
      <SheetModalAppBar title="Menu" backButton />
      <Text onPress={() => switcher?.push(() => <SheetModalAppBar title="Details" backButton />)}>
        Open details
      </Text>
      <Text onPress={() => switcher?.pop()}>Leave</Text>
    </>
  );
}

const openMenu = () =>
  openAndSettle(() =>
    showVariableModalBottomSheetOrDialog(() => (
      <HeightAdaptingAnimatedSwitcher builder={() => <Menu />} />
    )),
  );

beforeEach(async () => {
  device.reset();
  systemBack.reset();
  await render(<AppNavigation first={page('Home')} />);
  await settle();
});

test('returns the value that a sheet was closed with, or `undefined` if it was dismissed', async () => {
  const open = () =>
    openAndSettle(() =>
      showVariableModalBottomSheet<string>((close) => (
        <Text onPress={() => close('yes')}>Yes</Text>
      )),
    );
  const confirmed = await open();
  await press('Yes');
  const wentBack = await open();
  await goBack();
  const dismissed = await open();
  await userEvent.press(screen.getByLabelText('Dismiss'));
  await settle();

  expect(await Promise.all([confirmed.result, wentBack.result, dismissed.result])).toEqual([
    'yes',
    undefined,
    undefined,
  ]);
  expect(screen.queryByText('Yes')).toBeNull();
});

test('ignores the second tap of a double tap if a sheet has opened after the first', async () => {
  tapAt(100, 100);
  await settle();
  await act(() => void showVariableModalBottomSheet(() => <Text>Lists</Text>));
  expect([tapAt(100, 100), tapAt(200, 100)]).toEqual([true, false]);
});

test('closes one page for each Back action: the page above a sheet, then the page inside it, then the sheet', async () => {
  await openMenu();
  expect(screen.queryByLabelText('Back')).toBeNull();
  await press('Open details');
  await act(() => void rootNavigator.push(page('Help'), {}));
  await settle();

  await goBack();
  expect(screen.queryByText('Help')).toBeNull();
  expect(screen.getByText('Details')).toBeTruthy();
  await goBack();
  expect(screen.queryByText('Details')).toBeNull();
  expect(screen.getByText('Menu')).toBeTruthy();
  await goBack();
  expect(screen.queryByText('Menu')).toBeNull();
  expect(screen.getByText('Home')).toBeTruthy();
});

test('returns to the first page of a sheet on "Back", and closes the sheet if the first page calls `pop`', async () => {
  const menu = await openMenu();
  await press('Open details');
  await userEvent.press(screen.getByLabelText('Back'));
  await settle();
  await press('Leave');
  expect(await menu.result).toBeUndefined();
  expect(screen.queryByText('Menu')).toBeNull();
});

test('adds a page on top of a sheet and unmounts the lowest page on `pushReplacement`', async () => {
  const names = ['First', 'Second', 'Third'];
  const Step = ({ index }: { index: number }) => {
    const switcher = useSwitcher();
    return (
      <>
        <Text>{names[index]}</Text>
        <Text onPress={() => switcher?.push(() => <Step index={index + 1} />)}>
          Add to {names[index]}
        </Text>
        <Text onPress={() => switcher?.pushReplacement(() => <Step index={index + 1} />)}>
          Replace below {names[index]}
        </Text>
      </>
    );
  };
  const mountedPages = () =>
    names.filter((name) => screen.queryByText(name, { includeHiddenElements: true }));
  await openAndSettle(() =>
    showVariableModalBottomSheet(() => (
      <HeightAdaptingAnimatedSwitcher builder={() => <Step index={0} />} />
    )),
  );
  await press('Add to First');
  expect(mountedPages()).toEqual(['First', 'Second']);
  await press('Replace below Second');
  expect(mountedPages()).toEqual(['Second', 'Third']);
});

test.each([
  [710, false],
  [711, true],
])(
  'opens a sheet on phones and a dialog on tablets (%i points wide, dialog: %s)',
  async (width, isDialog) => {
    device.width = width;
    await openMenu();
    // In dialogs, the bar always has a close button. In sheets, only if it sets `closeButton`, which `Menu` doesn't.
    expect(screen.queryAllByLabelText('Close')).toHaveLength(isDialog ? 1 : 0);
  },
);
