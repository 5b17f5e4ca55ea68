import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { NextCase } from '../../model/subscription/next_case';
import { NextCaseService } from '../../services/next_case_service';
import type { ContentOptions } from '../../services/rule_service';
import { merge } from '../../shared/merge';
import { definedItems } from '../../shared/defined_items';
import type { Caller } from '../bloc_event_state_base';
import { HomePromo } from './home_promos';
import type { NextCasePromo } from './home_promos';
import type { HomeUpdate } from './home_content';

/**
 * Loads the next cases in parallel, because the carousel waits for them. After each response, yields the promotions for
 * the cases that have loaded so far.
 */
export async function* loadNextCases(
  caller: Caller,
  options: ContentOptions,
): AsyncGenerator<HomeUpdate> {
  const service = NextCaseService.instance();
  const response = await service.fetchSubscriptions(caller, options);
  if (!response) return;
  const { vellaraSubscriptionList = [], wineCellaroSubscriptionList = [] } = response;
  const casesToLoad = [
    ...wineCellaroSubscriptionList.flatMap(promoOf(HomePromo.wineCellaroNextCaseReady)),
    ...vellaraSubscriptionList.flatMap(promoOf(HomePromo.vellaraNextCaseReady)),
  ];
  const found: (NextCasePromo | undefined)[] = [];
  const arrivals = casesToLoad.map(async function* ({ id, kind }, index) {
    const item = await service.fetchNextCase(id, caller, options);
    found[index] = item?.nextCaseReady ? { kind, item } : undefined;
    yield definedItems(found);
  });
  if (arrivals.length === 0) yield { nextCases: [] };
  for await (const nextCases of merge(arrivals)) yield { nextCases };
}

/**
 * Returns the subscription's id, and the kind of promotion to show for its next case. Returns an empty array if the
 * subscription has no id, because its next case can't be requested.
 */
const promoOf =
  (kind: NextCasePromo['kind']) =>
  ({ id }: CustomerSubscription) =>
    id === undefined ? [] : { id, kind };

/**
 * Returns `promos` with the updated `nextCase` in its promotion. Leaves the promotion out if the customer can no longer
 * change the case, if the case is empty, or if its subscription was cancelled.
 */
export function withNextCase(
  promos: readonly NextCasePromo[],
  nextCase: NextCase,
): readonly NextCasePromo[] {
  const { customerSubscription, nextCaseReady } = nextCase;
  const isSame = ({ item }: NextCasePromo) =>
    item.customerSubscription?.id === customerSubscription?.id;
  const isGone = !nextCaseReady || customerSubscription?.isCancelled;
  if (!promos.some((promo) => isSame(promo) && (isGone || promo.item !== nextCase))) return promos;
  return promos.flatMap((promo) => {
    if (!isSame(promo)) return promo;
    return isGone ? [] : { ...promo, item: nextCase };
  });
}
