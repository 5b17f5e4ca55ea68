import { useRef } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { QuizQuestion } from '../../model/wine_profile/quiz';
import { SizedWidget } from '../ui_library/motion/sized_widget';
import { QuizQuestionContainer } from './quiz_question_container';

export interface MeasuredHeight {
  /** The screen width at which `height` was measured. `height` is only valid for this width and `fontScale`. */
  readonly width: number;
  readonly fontScale: number;
  readonly height: number;
}

/** Renders all questions invisibly, and reports the height of the tallest one. */
export function QuestionHeightProbe({
  questions,
  measured,
  onMeasured,
}: {
  questions: readonly QuizQuestion[];
  measured: MeasuredHeight | undefined;
  onMeasured: (measured: MeasuredHeight) => void;
}) {
  const { fontScale, width } = useWindowDimensions();
  const heights = useRef(new Map<QuizQuestion, number>());
  if (measured?.width === width && measured.fontScale === fontScale) return null;

  const report = (question: QuizQuestion, height: number) => {
    heights.current.set(question, height);
    if (heights.current.size < questions.length) return;
    onMeasured({ width, fontScale, height: Math.max(...heights.current.values()) });
    heights.current.clear();
  };
  return (
    <View key={`${width} ${fontScale}`} style={styles.unseen}>
      {questions.map((question) => (
        <SizedWidget key={question.key} onHeight={(height) => report(question, height)}>
          <QuizQuestionContainer question={question} />
        </SizedWidget>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ unseen: { height: 0, overflow: 'hidden' } });
