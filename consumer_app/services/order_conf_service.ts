import type { Caller } from '../blocs/bloc_event_state_base';
import { reportError } from '../shared/error_reporter';
import { silent } from './http/back_end_call';
import { noRule } from './order_conf/order_conf_rule';
import type { OrderConfRule } from './order_conf/order_conf_rule';
import { readRule } from './order_conf/read_rule';
import { RuleService } from './rule_service';

const firstPage = 'order-confirmation/signup-case-mgm-invite.html';
const maxRedirects = 5;

/** Loads the content pages that decide what to offer after an order. */
export class OrderConfService {
  private static readonly shared = new OrderConfService();

  static instance(): OrderConfService {
    return this.shared;
  }

  /**
   * Returns what to offer after an order. Never throws or shows an error, since the customer has just paid: after a
   * failure, there is no offer.
   */
  async fetchOrderConfRule(
    orderId: number | undefined,
    caller: Caller,
    path = firstPage,
  ): Promise<OrderConfRule> {
    let page = path;
    for (let redirects = 0; redirects <= maxRedirects; redirects++) {
      const options = { ...silent, ...(orderId !== undefined && { orderId }) };
      const content = await RuleService.instance().fetchContentResponse(page, caller, options);
      if (!content) return noRule;
      try {
        const result = readRule(content);
        if (!('redirectPath' in result)) return result;
        page = result.redirectPath;
      } catch (error) {
        reportError(error);
        return noRule;
      }
    }
    return noRule;
  }
}
