import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import { argb, brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { linearEasing, animateTo, useReducedMotion } from '../ui_library/motion/motion';

/** The progress of the taste quiz. */
export function ProgressBar({ wineProfileBloc }: { wineProfileBloc: WineProfileBloc }) {
  const { state } = useBlocState(wineProfileBloc);
  const isMotionReduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));
  const lastProgress = useRef(0);
  const [target, setTarget] = useState(0);
  if (state?.progress !== undefined && state.progress !== target) setTarget(state.progress);

  useEffect(() => {
    // If the previous animation was interrupted, start where that animation started, not where it stopped.
    progress.setValue(lastProgress.current);
    animateTo(progress, target, isMotionReduced ? 0 : 500, linearEasing).start(({ finished }) => {
      if (finished) lastProgress.current = target;
    });
  }, [progress, target, isMotionReduced]);

  return (
    <View
      accessible
      role="progressbar"
      aria-label={quizTexts.progress}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(target * 100)}
      style={styles.track}
    >
      <Animated.View style={[styles.bar, { transform: [{ scaleX: progress }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: '100%', height: 4, backgroundColor: argb(0xffd0ddec) },
  bar: { height: 4, backgroundColor: brandBlue, transformOrigin: 'left' },
});
