import { useEffect, useMemo, useRef, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Animated, Easing, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { TextInstance } from 'react-native';
import type { QuizQuestion } from '../../model/wine_profile/quiz';
import { moveFocus } from '../sheet/move_focus';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { inertProps } from '../ui_library/inert_props';

const turnTime = 500;
const easing = Easing.bezier(0.25, 0.1, 0.25, 1);

/**
 * Shows the question `front`. When `front` changes, the new question slides in and then gets the focus. Both questions
 * are disabled during the animation.
 */
export function QuestionPager({
  front,
  minHeight,
  onArrived,
  children,
}: {
  front: QuizQuestion;
  /** The height of the highest question, to prevent a layout shift between questions. */
  minHeight: number | undefined;
  onArrived: () => void;
  children: (question: QuizQuestion, headingRef: Ref<TextInstance> | undefined) => ReactNode;
}) {
  const { width } = useWindowDimensions();
  const isReduced = useReducedMotion();
  const [shown, setShown] = useState(front);
  const heading = useRef<TextInstance>(null);
  const isTurning = shown !== front;
  const turn = useMemo(() => ({ to: front, progress: new Animated.Value(0) }), [front]);

  const latest = useRef({ isReduced, onArrived });
  useEffect(() => {
    latest.current = { isReduced, onArrived };
  });
  useEffect(() => {
    const { progress, to } = turn;
    const time = latest.current.isReduced ? 0 : turnTime;
    const motion = animateTo(progress, 1, time, easing);
    motion.start(({ finished }) => finished && setShown(to));
    return () => motion.stop();
  }, [turn]);
  useEffect(() => {
    moveFocus(heading.current);
    latest.current.onArrived();
  }, [shown]);

  const direction = front.index < shown.index ? -1 : 1;
  const sliding = (from: number, to: number) => ({
    transform: [
      {
        translateX: turn.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [from * direction * width, to * direction * width],
        }),
      },
    ],
  });
  return (
    <View {...inertProps(isTurning)} style={[styles.window, { minHeight }]}>
      <Animated.View key={front.key} style={isTurning && sliding(1, 0)}>
        {children(front, heading)}
      </Animated.View>
      {isTurning && (
        <Animated.View key={shown.key} style={[styles.leaving, sliding(0, -1)]}>
          {children(shown, undefined)}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  leaving: { position: 'absolute', top: 0, left: 0, right: 0 },
});
