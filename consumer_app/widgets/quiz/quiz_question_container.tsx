import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInstance } from 'react-native';
import { fonts } from '../../app_theme_data';
import { QuizKey } from '../../model/wine_profile/quiz';
import type { QuizAnswer, QuizQuestion } from '../../model/wine_profile/quiz';
import { brandBlue } from '../../shared/app_colors';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';
import { AnswerButtons } from './answer_buttons';
import { EmphasisedText } from './emphasised_text';

const lastKeys: readonly QuizKey[] = [QuizKey.profilePoll, QuizKey.settingsQuizEnd];

export const isLastQuestion = ({ key }: QuizQuestion): boolean => lastKeys.includes(key);

interface QuizQuestionContainerProps {
  question: QuizQuestion;
  /** Gets the focus when the question has slid in. */
  headingRef?: Ref<TextInstance> | undefined;
  onAnswer?: (answer: QuizAnswer) => void;
  onFinishLater?: () => void;
  /** Shown instead of the answer buttons, for questions that have none. */
  children?: ReactNode;
}

export function QuizQuestionContainer(props: QuizQuestionContainerProps) {
  const { question, headingRef, onAnswer, onFinishLater, children } = props;
  const { color, explanation, introduction, prompt, questionText, sectionLabel, title } = question;
  return (
    <PaddedElement style={styles.question}>
      {sectionLabel && <AppText style={styles.label}>{sectionLabel}</AppText>}
      {introduction && <AppText style={styles.introduction}>{introduction}</AppText>}
      <EmphasisedText
        ref={headingRef}
        role="displaySmall"
        isHeading
        color={color}
        style={title ? styles.title : styles.questionText}
      >
        {title ?? questionText ?? ''}
      </EmphasisedText>
      {prompt && <AppText style={styles.centred}>{prompt}</AppText>}
      <View style={styles.body}>
        {question.answers.length > 0 ? (
          <AnswerButtons question={question} onAnswer={(answer) => onAnswer?.(answer)} />
        ) : (
          children
        )}
      </View>
      {explanation && (
        <>
          <AppIcon name="downArrow" size={40} color={color ?? 'black'} style={styles.arrow} />
          <EmphasisedText color={color} style={styles.centred}>
            {explanation}
          </EmphasisedText>
        </>
      )}
      {!isLastQuestion(question) && (
        <PressableSurface
          role="button"
          slop={12}
          onPress={() => onFinishLater?.()}
          style={styles.finishLater}
        >
          <AppText style={styles.underlined}>{quizTexts.finishLater}</AppText>
        </PressableSurface>
      )}
    </PaddedElement>
  );
}

const centred = { textAlign: 'center' } as const;

const styles = StyleSheet.create({
  question: { gap: 16, paddingBottom: 24 },
  centred,
  label: { ...centred, fontSize: 12, letterSpacing: 1.67, color: brandBlue },
  introduction: { ...centred, fontFamily: fonts.montserratBold, fontSize: 14, lineHeight: 18 },
  title: { ...centred, lineHeight: 25 },
  questionText: { ...centred, fontSize: 16, lineHeight: 20 },
  body: { marginTop: 16 },
  arrow: { alignItems: 'center', marginVertical: 8 },
  finishLater: { alignSelf: 'center', marginTop: 32 },
  underlined: { textDecorationLine: 'underline' },
});
