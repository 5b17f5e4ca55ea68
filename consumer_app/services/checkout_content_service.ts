import type { Caller } from '../blocs/bloc_event_state_base';
import { textsOf } from './content_texts';
import { HeapService } from './heap_service';
import { silent } from './http/back_end_call';
import { RuleService } from './rule_service';

const rulePath = 'mobile-app-delivery-range-override.html';

/** Texts about deliveries, which the shop's editors write on a content page. */
export class CheckoutContent {
  readonly topMessages: string[] = [];
  /** How long a delivery takes, by the region of the delivery address. */
  readonly deliveryRangeOverrides = new Map<string, string>();
  /** How long a delivery takes to regions that are missing in `deliveryRangeOverrides`. */
  fallbackShippingExpectation: string | undefined;
}

/** Returns `undefined` if the texts fail to load. Shows no error, since that would interrupt the checkout. */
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
