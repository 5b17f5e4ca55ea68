import type { Caller } from '../blocs/bloc_event_state_base';
import type { PollVote } from '../model/poll/poll_vote';
import { path } from '../shared/url';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';

const quizPoll = 'Wine Profile Sign Up Quiz';

/** Sends the comment that customers can write at the end of the quiz about their taste in wine. */
export class PollService {
  private static readonly shared = new PollService();

  static instance(): PollService {
    return this.shared;
  }

  submitPoll(answer: string, question: string, caller: Caller): Promise<ChangeOutcome> {
    const vote: PollVote = { question, answer, questionNumber: 1, complete: false };
    const change = { body: [vote], requiresResponseCode: false };
    return changeAtBackEnd(caller, 'post', path`poll/code/${quizPoll}/submit`, change);
  }
}
