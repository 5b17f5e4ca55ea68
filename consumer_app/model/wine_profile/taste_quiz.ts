import { QuizKey } from './quiz';
import type { AnswerValue, QuizAnswer, QuizQuestion } from './quiz';

/** The questions of one quiz, and the way that the customer takes through them. */
export class TasteQuiz {
  readonly questions: ReadonlyMap<QuizKey, QuizQuestion>;
  /** Those that the customer has come to. The last one is in front. */
  activeQuizQuestions: QuizQuestion[];

  constructor(private readonly all: readonly QuizQuestion[]) {
    this.questions = new Map(all.map((question) => [question.key, question]));
    this.activeQuizQuestions = all.slice(0, 1);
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

  /** Leads back to the last question that was answered or skipped in an earlier visit. */
  resume(): void {
    const done = this.all.filter(
      (question) =>
        (question.selectedAnswer || question.isSkipped) && !this.isJumpedOver(question.key),
    );
    const [first] = done;
    if (first) this.activeQuizQuestions = [...this.all.slice(0, first.index), ...done];
  }

  /** False for a question that is not in front any more, such as at the second of two quick taps. */
  answer(question: QuizQuestion, answer: QuizAnswer): boolean {
    if (question !== this.currentQuestion) return false;
    question.selectedAnswer = answer;
    question.isSkipped = false;
    const next = answer.nextKey ? this.questions.get(answer.nextKey) : this.all[question.index + 1];
    if (next) this.activeQuizQuestions.push(next);
    return true;
  }

  /** The question that was skipped. The last one of a quiz cannot be. */
  skip(): QuizQuestion | undefined {
    const question = this.currentQuestion;
    const next = question && this.all[question.index + 1];
    if (!next) return undefined;
    question.isSkipped = !question.selectedAnswer;
    this.activeQuizQuestions.push(next);
    return question;
  }

  goBack(): void {
    if (this.activeQuizQuestions.length > 1) this.activeQuizQuestions.pop();
  }

  startAgain(): void {
    this.activeQuizQuestions = this.all.slice(0, 1);
  }

  answerTo<K extends QuizKey>(key: K): AnswerValue<K> | undefined {
    return this.questions.get(key)?.selectedAnswer?.value as AnswerValue<K> | undefined;
  }

  /** Whether the answer to an earlier question led past this one. */
  isJumpedOver(key: QuizKey): boolean {
    const index = this.questions.get(key)?.index ?? -1;
    return this.all.some(({ index: from, selectedAnswer }) => {
      const target = selectedAnswer?.nextKey && this.questions.get(selectedAnswer.nextKey);
      return target && from < index && index < target.index;
    });
  }

  private progressAtQuestion(question: QuizQuestion | undefined): number {
    return question ? (question.index + 1) / this.all.length : 0;
  }
}
