import { useVideoPlayer, VideoView } from 'expo-video';
import type { VideoPlayerStatus } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { AppState, Platform, StyleSheet } from 'react-native';
import { screen } from './screen';

export interface FilmHandle {
  play(): void;
  pause(): void;
  /** Opens the system's full-screen player, which has its own controls and supports landscape. */
  openFullScreen(): void;
}

export interface FilmProps {
  ref: Ref<FilmHandle>;
  url: string;
  /** Called when the film can be played. Never called if the film fails to load. */
  onReady: () => void;
  /** Also called when the device pauses the film, such as when the customer leaves the app. */
  onPlayingChanged: (isPlaying: boolean) => void;
}

/** Plays a film from the network in a loop, without controls. Fills its parent, but never crops the film. */
export function Film({ ref, url, onReady, onPlayingChanged }: FilmProps) {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(url, (newPlayer) => {
    newPlayer.loop = true;
  });
  const [isFullScreen, setIsFullScreen] = useState(false);
  // On iOS, the app's orientation lock also applies to a film in full screen, so lift it. Android shows the film in a
  // separate window, which can rotate.
  useEffect(() => {
    if (isFullScreen && Platform.OS === 'ios') return screen.allowAllOrientations();
  }, [isFullScreen]);

  const notifyReady = useEffectEvent(onReady);
  const notifyPlaying = useEffectEvent(onPlayingChanged);
  useEffect(() => {
    let hasNotified = false;
    const handleStatus = (status: VideoPlayerStatus) => {
      if (status !== 'readyToPlay' || hasNotified) return;
      hasNotified = true;
      notifyReady();
    };
    const subscriptions = [
      player.addListener('statusChange', ({ status }) => handleStatus(status)),
      player.addListener('playingChange', ({ isPlaying }) => notifyPlaying(isPlaying)),
    ];
    // The film may have loaded before the listeners were added.
    handleStatus(player.status);
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  // True from the call of `openFullScreen` until full screen closes.
  const isFullScreenRequested = useRef(false);
  // Pause the film when the customer leaves the app. On Android, the library pauses only films that are playing: a film
  // that is still loading would start in the background.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Don't pause a film in full screen: on Android, opening full screen also puts the app into the background.
      if (state === 'background' && !isFullScreenRequested.current) player.pause();
    });
    return () => subscription.remove();
  }, [player]);

  useImperativeHandle(
    ref,
    () => ({
      play() {
        if (AppState.currentState !== 'background') player.play();
      },
      pause: () => player.pause(),
      openFullScreen() {
        isFullScreenRequested.current = true;
        view.current?.enterFullscreen().catch(() => (isFullScreenRequested.current = false));
      },
    }),
    [player],
  );
  return (
    <VideoView
      ref={view}
      player={player}
      // On iOS, only the native controls can close full screen. Android's full screen has its own controls.
      nativeControls={isFullScreen && Platform.OS === 'ios'}
      onFullscreenEnter={() => setIsFullScreen(true)}
      onFullscreenExit={() => {
        isFullScreenRequested.current = false;
        setIsFullScreen(false);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
