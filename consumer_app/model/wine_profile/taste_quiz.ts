import { QuizKey } from './quiz';
import type { AnswerValue, QuizAnswer, QuizQuestion } from './quiz';

/** A quiz: its questions, and the customer's path through them. */
export class TasteQuiz {
  readonly questions: ReadonlyMap<QuizKey, QuizQuestion>;
  /**
   * The questions that the customer has reached. The last one is visible, and the customer can go back to the others.
   */
  activeQuizQuestions: QuizQuestion[];

  constructor(private readonly allQuestions: readonly QuizQuestion[]) {
    this.questions = new Map(allQuestions.map((question) => [question.key, question]));
    this.activeQuizQuestions = allQuestions.slice(0, 1);
  }

  get currentQuestion(): QuizQuestion | undefined {
    return this.activeQuizQuestions.at(-1);
  }

  get currentProgress(): number {
    return this.progressAtQuestion(this.currentQuestion);
  }

  get previousProgress(): number {
    return this.progressAtQuestion(this.activeQuizQuestions.at(-2));
  }

  /** Reopens the quiz at the last question that the customer has answered or skipped. */
  resume(): void {
    const done = this.allQuestions.filter(
      (question) =>
        (question.selectedAnswer || question.isSkipped) && !this.isSkippedByAnswer(question.key),
    );
    const [first] = done;
    if (first) this.activeQuizQuestions = [...this.allQuestions.slice(0, first.index), ...done];
  }

  /**
   * Stores the answer, and continues with the next question. Returns false after a double tap, when the question is no
   * longer visible.
   */
  answer(question: QuizQuestion, answer: QuizAnswer): boolean {
    if (question !== this.currentQuestion) return false;
    question.selectedAnswer = answer;
    question.isSkipped = false;
    const next = answer.nextKey
      ? this.questions.get(answer.nextKey)
      : this.allQuestions[question.index + 1];
    if (next) this.activeQuizQuestions.push(next);
    return true;
  }

  /**
   * Skips the current question, and returns it. Returns `undefined` for the last question of a quiz, which can't be
   * skipped.
   */
  skip(): QuizQuestion | undefined {
    const question = this.currentQuestion;
    const next = question && this.allQuestions[question.index + 1];
    if (!next) return undefined;
    question.isSkipped = !question.selectedAnswer;
    this.activeQuizQuestions.push(next);
    return question;
  }

  goBack(): void {
    if (this.activeQuizQuestions.length > 1) this.activeQuizQuestions.pop();
  }

  startAgain(): void {
    this.activeQuizQuestions = this.allQuestions.slice(0, 1);
  }

  answerTo<K extends QuizKey>(key: K): AnswerValue<K> | undefined {
    return this.questions.get(key)?.selectedAnswer?.value as AnswerValue<K> | undefined;
  }

  /** True if the answer to an earlier question skips this one. */
  isSkippedByAnswer(key: QuizKey): boolean {
    const index = this.questions.get(key)?.index ?? -1;
    return this.allQuestions.some(({ index: from, selectedAnswer }) => {
      const target = selectedAnswer?.nextKey && this.questions.get(selectedAnswer.nextKey);
      return target && from < index && index < target.index;
    });
  }

  private progressAtQuestion(question: QuizQuestion | undefined): number {
    return question ? (question.index + 1) / this.allQuestions.length : 0;
  }
}
