import { answerText } from '../../model/wine_profile/preferences';
import type { QuizAnswer, QuizKey, QuizQuestion, QuizType } from '../../model/wine_profile/quiz';
import { preferences } from '../../platform/preferences';
import { toConstantCase } from '../../shared/to_constant_case';
import { createCustomerGuard } from '../../shared/create_customer_guard';
import { singleton } from '../../shared/singletons';
import { SerialQueue } from '../../shared/serial_queue';
import { customerPreferences } from '../auth/customer_preferences';

const quizCodes: Readonly<Record<QuizType, string>> = {
  'QuizType.editProfile': 'EDIT_PROFILE',
  'QuizType.wineCellaroSignupProfile': 'WC_PROFILE',
  'QuizType.wineCellaroSignupSettings': 'WC_SETTINGS',
};

const storeKey = (quizType: QuizType, key: QuizKey) =>
  [
    customerPreferences.quizAnswers,
    quizCodes[quizType],
    toConstantCase(key.replace('QuizKey.', '')),
  ].join('_');

const skipped = '';

/**
 * Stores the answers of quizzes on the device. Reads and writes run one after another, so that a reopened quiz finds
 * the latest answers. Storage errors don't interrupt the quiz.
 */
export class SavedAnswers {
  static readonly instance = singleton('customer', () => new SavedAnswers());

  private readonly queue = new SerialQueue();
  private readonly isSameCustomer = createCustomerGuard();

  save(quizType: QuizType, { key, selectedAnswer }: QuizQuestion): Promise<void> {
    const text = selectedAnswer ? answerText(selectedAnswer.value) : skipped;
    return this.enqueue(() => preferences.writeText(storeKey(quizType, key), text));
  }

  /** Sets the `selectedAnswer` of each question whose answer is stored on the device. */
  load(quizType: QuizType, questions: Iterable<QuizQuestion>): Promise<void> {
    return this.enqueue(async () => {
      for (const question of questions) {
        const text = await preferences.readText(storeKey(quizType, question.key));
        if (text === undefined) continue;
        question.selectedAnswer = answerOf(question, text);
        question.isSkipped = text === skipped && !question.selectedAnswer;
      }
    });
  }

  clear(quizType: QuizType, keys: readonly QuizKey[]): Promise<void> {
    return this.enqueue(async () => {
      for (const key of keys) await preferences.delete(storeKey(quizType, key));
    });
  }

  private enqueue(task: () => Promise<void>): Promise<void> {
    return this.queue
      .run(async () => (this.isSameCustomer() ? task() : undefined))
      .catch((error: unknown) => console.log('The quiz answers could not be stored', error));
  }
}

/** Returns `undefined` if the text is no valid answer to this question. */
function answerOf({ answers }: QuizQuestion, text: string): QuizAnswer | undefined {
  const [first] = answers;
  if (!first) return { value: text };
  const answer = answers.find(({ value }) => answerText(value) === text);
  const isOtherNumber = !answer && typeof first.value === 'number' && /^-?\d+$/.test(text);
  return isOtherNumber ? { ...first, value: Number(text) } : answer;
}
