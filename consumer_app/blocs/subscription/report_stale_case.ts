import type { ChangeOutcome } from '../../services/http/changes';
import { HttpService } from '../../services/http_service';
import { fillKnown } from '../../shared/fill';
import { otherCaseTexts as texts } from '../../strings/uk/subscription_refusal_texts';
import type { Caller } from '../bloc_event_state_base';

/**
 * Refuses a change of a case that was sent, skipped or cancelled while the page was open. The error names the date of
 * the new next case, so that the customer can decide again.
 */
export function reportStaleCase(date: string | undefined, caller: Caller): ChangeOutcome {
  const text = [texts.changed, fillKnown(texts.due, { date })].filter(Boolean).join(' ');
  HttpService.instance().showError(text, caller);
  return 'refused';
}
