import { StyleSheet, View } from 'react-native';
import type { QuizAnswer, QuizQuestion } from '../../model/wine_profile/quiz';
import { successGreen } from '../../shared/app_colors';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { AppIcon } from '../icons/app_icon';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText, useTextBounds } from '../ui_library/text/text_bounds';

/** One button per answer. The selected answer is green, and has a tick that screen readers announce. */
export function AnswerButtons({
  question,
  onAnswer,
}: {
  question: QuizQuestion;
  onAnswer: (answer: QuizAnswer) => void;
}) {
  // The buttons have side margins. These are narrower on small phones, and zero with large text, so that the longest
  // word fits into a button.
  const { width } = useTextBounds();
  const marginHorizontal = useHasLargeText() ? 0 : Math.min(48, (width - minAnswerWidth) / 2);
  return (
    <NarrowTextBounds margins={2 * marginHorizontal}>
      <View style={[styles.answers, { marginHorizontal }]}>
        {question.answers.map((answer) => {
          const isChosen = answer.text === question.selectedAnswer?.text;
          const color = isChosen ? 'white' : 'black';
          return (
            <CustomButton
              key={answer.text}
              type={ButtonType.primary}
              color={isChosen ? successGreen : 'white'}
              textColor={color}
              elevation={isChosen ? 0 : 2}
              selectedElevation={0}
              eventName="answer_quiz_question"
              eventProperties={() => ({ question: question.key, answer: answer.text })}
              onPressed={() => onAnswer(answer)}
            >
              <View style={styles.label}>
                {isChosen && <AppIcon name="tick" size={18} label={quizTexts.yourAnswer} />}
                <AppText role="labelLarge" style={[styles.text, { color }]}>
                  {answer.text}
                </AppText>
              </View>
            </CustomButton>
          );
        })}
      </View>
    </NarrowTextBounds>
  );
}

/** The width at which the longest word of all answers fits. */
const minAnswerWidth = 240;

const styles = StyleSheet.create({
  answers: { gap: 24 },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { flexShrink: 1, fontSize: 14, textAlign: 'center' },
});
