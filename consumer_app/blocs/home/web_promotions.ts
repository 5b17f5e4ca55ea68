import { WebPromoDataList } from '../../model/promos/web_promo_data';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import type { ContentOptions } from '../../services/rule_service';
import { WebPromoService } from '../../services/web_promo_service';
import { merge } from '../../shared/merge';
import { definedItems } from '../../shared/defined_items';
import type { Caller } from '../bloc_event_state_base';
import type { HomeUpdate } from './home_content';

/**
 * Loads the editors' promotions in parallel. After each response, yields all visible promotions that have loaded so
 * far, in the editors' order.
 */
export async function* loadWebPromotions(
  caller: Caller,
  options: ContentOptions,
): AsyncGenerator<HomeUpdate> {
  const requests = await WebPromoService.instance().fetchWebPromoList(caller, options);
  if (!requests) return;
  const found: (WebPromoData | undefined)[] = [];
  const arrivals = requests.map(async function* (request, index) {
    found[index] = await request;
    yield definedItems(found);
  });
  if (arrivals.length === 0) yield { webPromoList: new WebPromoDataList([]) };
  for await (const promos of merge(arrivals)) yield { webPromoList: new WebPromoDataList(promos) };
}

export async function* loadWebBanner(
  caller: Caller,
  options: ContentOptions,
): AsyncGenerator<HomeUpdate> {
  const page = 'app-home-web-banner.html';
  yield { webBanner: await WebPromoService.instance().fetchWebPromo(caller, page, options) };
}
