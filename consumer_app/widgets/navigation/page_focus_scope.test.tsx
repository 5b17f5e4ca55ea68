import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import type { ViewStyle } from 'react-native';
import { PageNavigator, rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { settle } from '../../testing/settle';
import { AppNavigation } from './app_navigation';
import { PageStack } from './page_stack';

const search = pageRoute('search', async () => () => <Text>Search</Text>);
const searchTab = new PageNavigator('Search');
const Tab = createBottomTabNavigator();
const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="Tab">{() => <PageStack navigator={searchTab} first={search} />}</Tab.Screen>
  </Tab.Navigator>
);
const tabs = pageRoute('tabs', async () => Tabs, { containsPages: true });
const card = pageRoute('card', async () => () => <Text>Card</Text>);

/** Simulates Android's keyboard, which only sends events when it opens, closes or changes its height. */
const moveKeyboard = (top?: number) =>
  act(() => {
    const endCoordinates = { screenX: 0, screenY: top ?? 800, width: 390, height: 0 };
    const name = top === undefined ? 'keyboardDidHide' : 'keyboardDidShow';
    DeviceEventEmitter.emit(name, { duration: 0, easing: 'keyboard', endCoordinates });
  });

const frameOf = (page: string) => screen.getByText(page, { includeHiddenElements: true }).parent!;

async function layOut(page: string, height: number): Promise<void> {
  const layout = { x: 0, y: 0, width: 390, height };
  await fireEvent(frameOf(page), 'layout', { nativeEvent: { layout } });
}

const bottomPaddingOf = (page: string): unknown =>
  StyleSheet.flatten(frameOf(page).props.style as ViewStyle)?.paddingBottom;

test("pads the frontmost page at the bottom by the height that Android's keyboard covers", async () => {
  await render(<AppNavigation first={tabs} />);
  await settle();
  await layOut('Search', 744);
  await moveKeyboard(500);
  expect(bottomPaddingOf('Search')).toBe(244);

  await act(() => void rootNavigator.push(card, {}));
  await settle();
  await layOut('Card', 800);
  expect([bottomPaddingOf('Search'), bottomPaddingOf('Card')]).toEqual([0, 300]);
  await moveKeyboard(540);
  expect(bottomPaddingOf('Card')).toBe(260);
  await moveKeyboard();
  expect(bottomPaddingOf('Card')).toBe(0);
});
