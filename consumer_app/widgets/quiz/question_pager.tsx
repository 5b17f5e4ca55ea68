import { useEffect, useMemo, useRef, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Animated, Easing, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { TextInstance } from 'react-native';
import type { QuizQuestion } from '../../model/wine_profile/quiz';
import { moveFocus } from '../sheet/move_focus';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { inertProps } from '../ui_library/inert_props';

const transitionTime = 500;
const easing = Easing.bezier(0.25, 0.1, 0.25, 1);

/**
 * Shows the current question. When it changes, the new question slides in and then gets the focus. Both questions are
 * disabled during the animation.
 */
export function QuestionPager({
  currentQuestion,
  minHeight,
  onTransitionEnd,
  children,
}: {
  currentQuestion: QuizQuestion;
  /** The height of the tallest question with answer buttons, to prevent a layout shift when the question changes. */
  minHeight: number | undefined;
  onTransitionEnd: () => void;
  children: (question: QuizQuestion, headingRef: Ref<TextInstance> | undefined) => ReactNode;
}) {
  const { width } = useWindowDimensions();
  const isMotionReduced = useReducedMotion();
  const [shown, setShown] = useState(currentQuestion);
  const heading = useRef<TextInstance>(null);
  const isInTransition = shown !== currentQuestion;
  const transition = useMemo(
    () => ({ to: currentQuestion, progress: new Animated.Value(0) }),
    [currentQuestion],
  );

  const latest = useRef({ isMotionReduced, onTransitionEnd });
  useEffect(() => {
    latest.current = { isMotionReduced, onTransitionEnd };
  });
  useEffect(() => {
    const { progress, to } = transition;
    const time = latest.current.isMotionReduced ? 0 : transitionTime;
    const motion = animateTo(progress, 1, time, easing);
    motion.start(({ finished }) => finished && setShown(to));
    return () => motion.stop();
  }, [transition]);
  useEffect(() => {
    moveFocus(heading.current);
    latest.current.onTransitionEnd();
  }, [shown]);

  const direction = currentQuestion.index < shown.index ? -1 : 1;
  const slideStyle = (from: number, to: number) => ({
    transform: [
      {
        translateX: transition.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [from * direction * width, to * direction * width],
        }),
      },
    ],
  });
  return (
    <View {...inertProps(isInTransition)} style={[styles.window, { minHeight }]}>
      <Animated.View key={currentQuestion.key} style={isInTransition && slideStyle(1, 0)}>
        {children(currentQuestion, heading)}
      </Animated.View>
      {isInTransition && (
        <Animated.View key={shown.key} style={[styles.leaving, slideStyle(0, -1)]}>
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
