import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, Platform } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { Film } from './film';
import type { FilmHandle } from './film';
import { screen } from './screen';

const mockPlayer = {
  status: 'loading',
  play: jest.fn(),
  pause: jest.fn(),
  addListener: () => ({ remove() {} }),
};
let mockView: { props: { onFullscreenEnter(): void; onFullscreenExit(): void } };
jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView: class extends jest.requireActual('react').Component {
    enterFullscreen = async () => {};
    render = () => ((mockView = this as unknown as typeof mockView), null);
  },
}));
const mockLocks: string[] = [];
jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { PORTRAIT: 'upright', ALL: 'free' },
  lockAsync: async (lock: string) => void mockLocks.push(lock),
}));

test('pauses a loading film when the app goes to the background, but not a film in full screen', async () => {
  let emitAppState = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    emitAppState = listener;
    return { remove() {} };
  });
  const film = createRef<FilmHandle>();
  await render(
    <Film ref={film} url="harvest.mp4" onReady={() => {}} onPlayingChanged={() => {}} />,
  );
  const changeAppState = (state: AppStateStatus) =>
    act(() => {
      AppState.currentState = state;
      emitAppState(state);
    });
  film.current?.play();
  await changeAppState('background');
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
  film.current?.play();
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);

  await changeAppState('active');
  film.current?.openFullScreen();
  await changeAppState('background');
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
});

test('allows landscape on iOS only while a film is in full screen', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await screen.setOrientations(['portraitUp', 'portraitDown']);
  const { unmount } = await render(
    <Film ref={null} url="harvest.mp4" onReady={() => {}} onPlayingChanged={() => {}} />,
  );
  await act(() => mockView.props.onFullscreenEnter());
  expect(mockLocks).toEqual(['upright', 'free']);
  await act(() => mockView.props.onFullscreenExit());
  expect(mockLocks).toEqual(['upright', 'free', 'upright']);

  // Simulate a link from another app, which closes the film's page while the film is in full screen.
  await act(() => mockView.props.onFullscreenEnter());
  await unmount();
  expect(mockLocks.at(-1)).toBe('upright');
});
