import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { systemBack } from '../../platform/system_back.fake';
import { settle } from '../../testing/settle';
import { pressAt, tapAt } from '../../testing/tap_at';
import { AppNavigation } from './app_navigation';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import type { Closable } from '../../shared/navigation/page_route';
import { useRouteObserver } from './page_context';

const events: string[] = [];

function FirstPage() {
  const [note, setNote] = useState('');
  useRouteObserver({ didPopNext: () => events.push('first is back') });
  useRouteObserver({ didPopNext: () => events.push('its content is back') });
  return <TextInput placeholder="Note" value={note} onChangeText={setNote} />;
}

interface ChoiceProps extends Closable<string> {
  question: string;
  from?: { x: number };
  onSeen?: () => void;
}

function ChoicePage({ question, close }: ChoiceProps) {
  useRouteObserver({ didPop: () => events.push(`${question} closed`) });
  return (
    <View>
      <Text>{question}</Text>
      <Text onPress={() => close('yes')}>Yes</Text>
    </View>
  );
}

const first = pageRoute('first', async () => FirstPage);
const choice = pageRoute('choice', async () => ChoicePage);

async function start(): Promise<void> {
  events.length = 0;
  await render(<AppNavigation first={first} />);
  await settle();
}

/** Opens a page. The result is wrapped in an object, because awaiting it directly would wait until the page closes. */
async function openAndSettle<T>(open: () => Promise<T>): Promise<{ result: Promise<T> }> {
  let result!: Promise<T>;
  await act(() => void (result = open()));
  await settle();
  return { result };
}

const ask = (question: string) => openAndSettle(() => rootNavigator.push(choice, { question }));

test('returns the value that a page was closed with, or `undefined` if the customer left the page in another way', async () => {
  await start();
  const red = await ask('Red?');
  await userEvent.press(screen.getByText('Yes'));
  await settle();

  const white = await ask('White?');
  await act(() => systemBack.press());
  await settle();

  // Simulates that the phone's clock was set back.
  jest.setSystemTime(Date.now() - 3_600_000);
  const rose = await ask('Rosé?');
  await act(() => rootNavigator.popToFirst());
  await settle();

  expect(await Promise.all([red.result, white.result, rose.result])).toEqual([
    'yes',
    undefined,
    undefined,
  ]);
  expect(events).toEqual([
    'Red? closed',
    'first is back',
    'its content is back',
    'White? closed',
    'first is back',
    'its content is back',
    'Rosé? closed',
    'first is back',
    'its content is back',
  ]);
});

test('opens a page only once if a double tap requests it twice, unless the arguments differ', async () => {
  await start();
  await act(() => {
    // Simulate a double tap. Each tap creates its own arguments, as a real tap handler does: they are equal, but not
    // identical.
    for (let tap = 0; tap < 2; tap++) {
      void rootNavigator.push(choice, { question: 'Red?', from: { x: 8 }, onSeen: () => {} });
    }
    void rootNavigator.push(choice, { question: 'White?' });
  });
  await settle();
  await act(() => rootNavigator.pop());
  await settle();
  expect(screen.getByText('Red?')).toBeVisible();
  await act(() => rootNavigator.pop());
  await settle();
  expect(rootNavigator.pop()).toBe(false);
});

test('keeps a sheet open while the page below it closes', async () => {
  await start();
  await userEvent.type(screen.getByPlaceholderText('Note'), 'half a tho');
  const { result } = await ask('Red?');
  const id = rootNavigator.topPage()!.id;
  const sheet = await openAndSettle(() =>
    rootNavigator.show<string>('sheet', (close) => (
      <Text onPress={() => close('done')}>Sheet</Text>
    )),
  );
  await act(() => rootNavigator.close(id, 'late'));
  await settle();
  expect(await result).toBe('late');
  expect(screen.getByText('Sheet')).toBeVisible();

  events.length = 0;
  await userEvent.press(screen.getByText('Sheet'));
  await settle();
  expect(await sheet.result).toBe('done');
  expect(events).toEqual([]);
  expect(screen.getByPlaceholderText('Note').props.value).toBe('half a tho');
});

test('replaces a page even if a sheet is on top of it, and just opens the new page if the old one is already closed', async () => {
  await start();
  const { result } = await ask('Red?');
  await openAndSettle(() =>
    rootNavigator.show('sheet', (close) => <Text onPress={() => close()}>Sheet</Text>),
  );
  await act(() => rootNavigator.replacePage(choice, choice, { question: 'White?' }));
  await settle();
  expect(await result).toBeUndefined();
  await userEvent.press(screen.getByText('Sheet'));
  await settle();
  expect(screen.getByText('White?')).toBeVisible();
  expect(screen.queryByText('Red?')).toBeNull();

  await act(() => rootNavigator.popToFirst());
  const closedPage = pageRoute('closed', async () => () => null);
  const replace = () => rootNavigator.replacePage(closedPage, choice, { question: 'Rosé?' });
  await act(() => (replace(), replace()));
  await settle();
  expect(screen.getByText('Rosé?')).toBeVisible();
  await act(() => rootNavigator.pop());
  await settle();
  expect(screen.getByPlaceholderText('Note')).toBeVisible();
});

test('ignores "back" on a page with `disablesBack`, even while the code of the page is loading', async () => {
  let finishLoading = () => {};
  const code = new Promise<void>((resolve) => (finishLoading = resolve));
  const thanks = pageRoute('thanks', () => code.then(() => ChoicePage), { disablesBack: true });
  await start();
  const { result } = await openAndSettle(() => {
    const pushed = rootNavigator.push(thanks, { question: 'Thanks' });
    expect(systemBack.press()).toBe(true);
    return pushed;
  });
  await act(() => systemBack.press());
  finishLoading();
  await settle();
  await act(() => systemBack.press());
  await userEvent.press(screen.getByText('Yes'));
  expect(await result).toBe('yes');
});

test('shows a spinner if the code of a page takes long to load', async () => {
  await start();
  let finishLoading!: () => void;
  const code = new Promise<void>((resolve) => (finishLoading = resolve));
  const slowPage = pageRoute('slow', () => code.then(() => () => <Text>Slow</Text>));
  await act(() => void rootNavigator.push(slowPage, {}));
  expect(screen.queryByRole('progressbar')).toBeNull();
  await settle();
  screen.getByRole('progressbar');
  await act(() => finishLoading());
  await settle();
  screen.getByText('Slow');
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('ignores the second tap of a double tap if the first one has opened a page, but accepts a tap at another position', async () => {
  await start();
  expect([tapAt(100, 700), tapAt(102, 700)]).toEqual([false, false]);
  await act(() => void rootNavigator.push(choice, { question: 'Red?' }));
  expect([tapAt(104, 695), tapAt(104, 500)]).toEqual([true, false]);
  await settle();
  expect(tapAt(104, 695)).toBe(false);
});

test('accepts the second tap of a double tap if a page has opened before the first touch ended', async () => {
  await start();
  pressAt(100, 700);
  await act(() => void rootNavigator.push(choice, { question: 'Red?' }));
  expect(pressAt(100, 700)).toBe(false);
});

test('accepts a double tap on the top page while a page below it closes', async () => {
  await start();
  await ask('Red?');
  const { id } = rootNavigator.topPage()!;
  await ask('White?');
  tapAt(100, 700);
  await act(() => rootNavigator.close(id));
  expect(tapAt(100, 700)).toBe(false);
});
