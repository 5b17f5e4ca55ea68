import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { systemBack } from '../../platform/system_back.fake';
import { HeapService } from '../../services/heap_service';
import { installErrorHandler } from '../../shared/error_reporter';
import { PageNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { settle } from '../../testing/settle';
import { showDialog } from '../ui_library/messages/dialog';
import { AppNavigation } from './app_navigation';
import { PageStack } from './page_stack';

const failure = new Error('no such wine');
let isBroken = true;
let reported: unknown[] = [];

function Wine() {
  if (isBroken) throw failure;
  return <Text>The wine</Text>;
}

const wine = pageRoute('wine', async () => Wine);
const wineTab = new PageNavigator('Wine');

const Tab = createBottomTabNavigator();

const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="Wine">{() => <PageStack navigator={wineTab} first={wine} />}</Tab.Screen>
    <Tab.Screen name="Basket">{() => <Text>The basket</Text>}</Tab.Screen>
  </Tab.Navigator>
);

const tabs = pageRoute('tabs', async () => Tabs, { containsPages: true });
const errorText = 'Something went wrong, tap to refresh.';

async function openTab(name: string): Promise<void> {
  await userEvent.press(screen.getByText(name));
  await settle();
}

beforeEach(async () => {
  isBroken = true;
  reported = [];
  installErrorHandler((error) => reported.push(error));
  HeapService.create(() => ({ emitEvent() {} }));
  jest.spyOn(console, 'error').mockImplementation();
  await render(<AppNavigation first={tabs} />);
  await settle();
});

test('keeps the tabs working if a page throws while rendering, and renders the page again after a tap on the error', async () => {
  expect(reported).toEqual([failure]);
  await openTab('Basket');
  expect(screen.getByText('The basket')).toBeVisible();
  await openTab('Wine');

  await userEvent.press(screen.getByText(errorText));
  expect(reported).toEqual([failure, failure]);
  isBroken = false;
  await userEvent.press(screen.getByText(errorText));
  expect(screen.getByText('The wine')).toBeVisible();
});

const leave = {
  'a tap outside': () => userEvent.press(screen.getByLabelText('Dismiss')),
  "the system's back action": () => act(() => systemBack.press()),
};

test.each(Object.entries(leave))(
  'closes a broken dialog on %s, even if `dismissible` is false',
  async (_, dismiss) => {
    const results: unknown[] = [];
    await act(() => {
      const result = showDialog(() => <Wine />, { dismissible: false });
      void result.then((value) => results.push(value));
    });
    await settle();
    expect(screen.getAllByText(errorText, { includeHiddenElements: true })).toHaveLength(2);
    await dismiss();
    await settle();
    expect(results).toEqual([undefined]);
    await openTab('Basket');
    expect(screen.getByText('The basket')).toBeVisible();
  },
);
