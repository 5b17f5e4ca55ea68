import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { appLifecycle } from './app_lifecycle.fake';
import type { FilmProps } from './film';

/** Records which films play. Add a film's URL to `broken` to make the film fail to load. */
export const films = {
  playing: [] as string[],
  inFullScreen: [] as string[],
  broken: [] as string[],
  reset(): void {
    Object.assign(films, { playing: [], inFullScreen: [], broken: [] });
  },
};

export function Film({ ref, url, onReady, onPlayingChanged }: FilmProps) {
  const isSuspended = useRef(false);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const notifyReady = useEffectEvent(onReady);

  const setPlaying = (isPlaying: boolean) => {
    if (films.playing.includes(url) === isPlaying) return;
    films.playing = films.playing.filter((each) => each !== url);
    if (isPlaying) films.playing.push(url);
    // Real devices call `onPlayingChanged` with a delay, so this fake does, too.
    timers.current.push(setTimeout(() => onPlayingChanged(isPlaying), 20));
  };
  const suspend = useEffectEvent(() => {
    isSuspended.current = true;
    setPlaying(false);
  });

  useEffect(() => {
    const pendingTimers = timers.current;
    if (!films.broken.includes(url)) pendingTimers.push(setTimeout(() => notifyReady(), 50));
    const unlisten = appLifecycle.listen({
      onResume: () => (isSuspended.current = false),
      onSuspend: () => suspend(),
    });
    return () => {
      unlisten();
      pendingTimers.forEach(clearTimeout);
      films.playing = films.playing.filter((each) => each !== url);
    };
  }, [url]);

  useImperativeHandle(ref, () => ({
    play: () => setPlaying(!isSuspended.current),
    pause: () => setPlaying(false),
    openFullScreen: () => void films.inFullScreen.push(url),
  }));
  return <View aria-label="What the film shows" />;
}
