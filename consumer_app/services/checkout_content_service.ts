import type { Caller } from '../blocs/bloc_event_state_base';
import { AssortmentService } from './assortment_service';
import { HeapService } from './heap_service';
import { quietly } from './http/back_end_call';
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
  const rule = await RuleService.instance().fetchContentResponse(rulePath, caller, quietly);
  if (!rule) return undefined;
  const content = new CheckoutContent();
  try {
    for (const contentObject of rule.objects ?? []) {
      if (!contentObject) continue;
      AssortmentService.instance().typifyAssortmentObject(contentObject);
      const { name = '', stringObject } = contentObject;
      if (stringObject === undefined) continue;
      if (name === 'fallbackShippingExpectation')
        content.fallbackShippingExpectation = stringObject;
      else if (name.includes('topMessage')) content.topMessages.push(stringObject);
      else content.deliveryRangeOverrides.set(name, stringObject);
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
