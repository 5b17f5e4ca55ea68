import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { CSSProperties } from 'react';
import type { FilmProps } from './film';

/** Safari on iPhones has no `requestFullscreen`. It supports full screen only for videos, with this method. */
type FilmElement = HTMLVideoElement & { webkitEnterFullscreen?: () => void };

export function Film({ ref, url, onReady, onPlayingChanged }: FilmProps) {
  const video = useRef<FilmElement>(null);
  const [isFullScreen, setIsFullScreen] = useState(false);

  useEffect(() => {
    const element = video.current!;
    const updateFullScreen = () => setIsFullScreen(document.fullscreenElement === element);
    const pauseWhenHidden = () => document.hidden && element.pause();
    element.addEventListener('fullscreenchange', updateFullScreen);
    document.addEventListener('visibilitychange', pauseWhenHidden);
    return () => {
      element.removeEventListener('fullscreenchange', updateFullScreen);
      document.removeEventListener('visibilitychange', pauseWhenHidden);
    };
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      // Browsers block sound before the first tap or key press. The film then stays paused until the customer starts
      // it.
      play: () => void video.current?.play().catch(() => {}),
      pause: () => video.current?.pause(),
      openFullScreen() {
        const element = video.current;
        if (element?.requestFullscreen) element.requestFullscreen().catch(() => {});
        else element?.webkitEnterFullscreen?.();
      },
    }),
    [],
  );
  return (
    <video
      ref={video}
      src={url}
      loop
      playsInline
      controls={isFullScreen}
      onLoadedMetadata={onReady}
      onPlay={() => onPlayingChanged(true)}
      onPause={() => onPlayingChanged(false)}
      style={style}
    />
  );
}

const style: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
