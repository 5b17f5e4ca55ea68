import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { HeapService } from '../../../services/heap_service';
import type { HeapEventTrack } from '../../../blocs/events/bloc_heap_event';
import { CustomListTile } from './custom_list_tile';
import { ErrorText } from '../messages/error_text';
import { TrailingIconListTile } from './trailing_icon_list_tile';

let log: unknown[];
const act = () => void log.push('acted');

beforeEach(() => {
  log = [];
  HeapService.create(() => ({
    emitEvent: (event) => void log.push((event as HeapEventTrack).properties?.() ?? 'tracked'),
  }));
});

test('tracks a tap on a tile before calling `onTap`, and tracks nothing if the tile has no `onTap`', async () => {
  await render(
    <>
      <CustomListTile title="Cards" eventName="view_cards" onTap={act} />
      <CustomListTile title="Version" eventName="view_version" />
    </>,
  );
  await userEvent.press(screen.getByText('Version'));
  expect(log).toEqual([]);
  await userEvent.press(screen.getByText('Cards'));
  expect(log).toEqual(['tracked', 'acted']);
});

test('calls `onTap` of a tile when the touch is released, but not if the touch has slid away', async () => {
  await render(<TrailingIconListTile title="Track my wine" eventName="track_wine" onTap={act} />);
  const tile = screen.getByRole('button');
  await fireEvent(tile, 'pressIn');
  await fireEvent(tile, 'pressOut');
  expect(log).toEqual([]);
  await userEvent.press(tile);
  expect(log).toEqual(['tracked', 'acted']);
});

test.each([
  ['', 'Something went wrong, tap to refresh.'],
  ['No wines today', 'No wines today'],
])('calls `onTap` after a tap on an error with the message "%s"', async (message, text) => {
  await render(<ErrorText message={message} onTap={act} />);
  await userEvent.press(screen.getByText(text));
  expect(log).toEqual([{ message: text }, 'acted']);
});

test('ignores taps on an error without `onTap`', async () => {
  await render(<ErrorText />);
  await userEvent.press(screen.getByText('Something went wrong.'));
  expect(log).toEqual([]);
});
