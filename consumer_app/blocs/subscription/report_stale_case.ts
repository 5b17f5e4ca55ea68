import type { ChangeOutcome } from '../../services/http/changes';
import { HttpService } from '../../services/http_service';
import { fillKnown } from '../../shared/fill';
import { otherCaseTexts as texts } from '../../strings/uk/subscription_refusal_texts';
import type { Caller } from '../bloc_event_state_base';

/**
 * A page can stay open until its case has been sent, or left out on the website. A change that was meant for that case is
 * none for the next one: the customer hears when that is due, and decides anew.
 */
export function reportStaleCase(date: string | undefined, caller: Caller): ChangeOutcome {
  const text = [texts.changed, fillKnown(texts.due, { date })].filter(Boolean).join(' ');
  HttpService.instance().tellCustomer(text, caller);
  return 'refused';
}
