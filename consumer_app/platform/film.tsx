import { useVideoPlayer, VideoView } from 'expo-video';
import type { VideoPlayerStatus } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { AppState, Platform, StyleSheet } from 'react-native';
import { screen } from './screen';

export interface FilmHandle {
  play(): void;
  pause(): void;
  /** There the device shows its own controls, and the film can be turned on its side. */
  openFullScreen(): void;
}

export interface FilmProps {
  ref: Ref<FilmHandle>;
  address: string;
  /** It can be played from now on. Nothing comes of a film that does not load. */
  onReady: () => void;
  /** Also when the device stops the film, as it does when the customer leaves the app. */
  onPlayingChanged: (isPlaying: boolean) => void;
}

/** Fills its box with a film from the network, whole and without controls. It begins anew at its end. */
export function Film({ ref, address, onReady, onPlayingChanged }: FilmProps) {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(address, (made) => {
    made.loop = true;
  });
  const [isFullScreen, setIsFullScreen] = useState(false);
  // An iPhone turns the film no further than the app. Android gives it a window of its own.
  useEffect(() => {
    if (isFullScreen && Platform.OS === 'ios') return screen.turnFreely();
  }, [isFullScreen]);

  const tellReady = useEffectEvent(onReady);
  const tellPlaying = useEffectEvent(onPlayingChanged);
  useEffect(() => {
    let isKnown = false;
    const follow = (status: VideoPlayerStatus) => {
      if (status !== 'readyToPlay' || isKnown) return;
      isKnown = true;
      tellReady();
    };
    const subscriptions = [
      player.addListener('statusChange', ({ status }) => follow(status)),
      player.addListener('playingChange', ({ isPlaying }) => tellPlaying(isPlaying)),
    ];
    // It can be ready before anybody listens.
    follow(player.status);
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  // Android itself stops only what already runs: a film that still loads would begin to sound in the background.
  const hasOwnScreen = useRef(false);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // There, full screen looks as if the app had been left.
      if (state === 'background' && !hasOwnScreen.current) player.pause();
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
        hasOwnScreen.current = true;
        view.current?.enterFullscreen().catch(() => (hasOwnScreen.current = false));
      },
    }),
    [player],
  );
  return (
    <VideoView
      ref={view}
      player={player}
      // iPhones take the same view to full screen, where only its controls lead back. Android has another one there.
      nativeControls={isFullScreen && Platform.OS === 'ios'}
      onFullscreenEnter={() => setIsFullScreen(true)}
      onFullscreenExit={() => {
        hasOwnScreen.current = false;
        setIsFullScreen(false);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
