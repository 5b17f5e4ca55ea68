import type { Caller } from '../blocs/bloc_event_state_base';
import type { PollVote } from '../model/poll/poll_vote';
import { Response } from '../model/response';
import { path } from '../shared/web_address';
import { callBackEnd } from './http/back_end_call';

const quizPoll = 'Wine Profile Sign Up Quiz';

/** Hands on what customers write at the end of the taste quiz. */
export class PollService {
  /** Whether the back end took the answer. */
  async submitPoll(answer: string, question: string, caller: Caller): Promise<boolean> {
    const vote: PollVote = { question, answer, questionNumber: 1, complete: false };
    const isAccepted = await callBackEnd(caller, 'post', path`poll/code/${quizPoll}/submit`, {
      body: [vote],
      read: (_, json) => {
        const code = Response.fromJson(json).metaData?.responseCode;
        if (code === undefined) throw new TypeError('The reply has no code');
        return code >= 200 && code <= 299;
      },
    });
    return isAccepted ?? false;
  }
}
