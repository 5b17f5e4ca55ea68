import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { Film } from './film';
import type { FilmHandle } from './film';

const mockPlayer = {
  status: 'loading',
  play: jest.fn(),
  pause: jest.fn(),
  addListener: () => ({ remove() {} }),
};
jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView: class extends jest.requireActual('react').Component {
    enterFullscreen = async () => {};
    render = () => null;
  },
}));

test('a film that still loads stays silent when the app is left, and goes on in full screen', async () => {
  let change = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener;
    return { remove() {} };
  });
  const film = createRef<FilmHandle>();
  await render(
    <Film ref={film} address="harvest.mp4" onReady={() => {}} onPlayingChanged={() => {}} />,
  );
  const leave = (state: AppStateStatus) =>
    act(() => {
      AppState.currentState = state;
      change(state);
    });
  film.current?.play();
  await leave('background');
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
  film.current?.play();
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);

  await leave('active');
  film.current?.openFullScreen();
  await leave('background');
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
});
