import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { Film } from '../../platform/film';
import type { FilmHandle } from '../../platform/film';
import { VideoControls } from './video_controls';

/** The film that was started last. Starting another film pauses this one, so that only one plays at a time. */
let latestFilm: RefObject<FilmHandle | null> | undefined;

/** Plays a film from the network in a loop, as large as its parent. Pauses when another page opens on top. */
export function EmbedVideoPlayer({
  url,
  autoPlay = false,
}: {
  url: string;
  /** Set to start as soon as the film has loaded. */
  autoPlay?: boolean;
}) {
  const film = useRef<FilmHandle>(null);
  const isFocused = useIsFocused();
  const [isReady, setIsReady] = useState(false);
  const [isPlaying, setIsPlaying] = useState(false);

  useEffect(() => {
    if (!isFocused) film.current?.pause();
  }, [isFocused]);

  const play = () => {
    if (latestFilm !== film) latestFilm?.current?.pause();
    latestFilm = film;
    film.current?.play();
  };
  return (
    <View style={styles.frame}>
      <Film
        ref={film}
        url={url}
        onReady={() => {
          setIsReady(true);
          if (autoPlay && isFocused) play();
        }}
        onPlayingChanged={setIsPlaying}
      />
      {isReady && (
        <VideoControls
          isPlaying={isPlaying}
          onTap={() => (isPlaying ? film.current?.pause() : play())}
          onFullScreen={() => film.current?.openFullScreen()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
