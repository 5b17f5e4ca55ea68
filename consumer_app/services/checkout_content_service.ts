import type { Caller } from '../blocs/bloc_event_state_base';
import { textsOf } from './content_texts';
import { HeapService } from './heap_service';
import { silent } from './http/back_end_call';
import { RuleService } from './rule_service';

const rulePath = 'mobile-app-delivery-range-override.html';

/** What the retailer's editors say about deliveries. */
export class CheckoutContent {
  readonly topMessages: string[] = [];
  /** How long a delivery takes, by the region of its address … */
  readonly deliveryRangeOverrides = new Map<string, string>();
  /** … and everywhere else. */
  fallbackShippingExpectation: string | undefined;
}

/** Nothing without an answer. Nobody who is about to pay is told of that. */
export async function fetchCheckoutContent(caller: Caller): Promise<CheckoutContent | undefined> {
  const rule = await RuleService.instance().fetchContentResponse(rulePath, caller, silent);
  if (!rule) return undefined;
  const content = new CheckoutContent();
  try {
    for (const [name, text] of textsOf(rule)) {
      if (name === 'fallbackShippingExpectation') content.fallbackShippingExpectation = text;
      else if (name.includes('topMessage')) content.topMessages.push(text);
      else content.deliveryRangeOverrides.set(name, text);
    }
  } catch (error) {
    HeapService.instance().track('delivery_range_override_error', {
      properties: () => ({
        error: String(error),
        stackTrace: error instanceof Error ? error.stack : undefined,
      }),
    });
  }
  return content;
}
