import { HeapService } from '../../services/heap_service';
import { MarketplaceService } from '../../services/marketplace_service';
import type { ContentOptions } from '../../services/rule_service';
import { WebPromoService } from '../../services/web_promo_service';
import type { Caller } from '../bloc_event_state_base';
import type { HomeUpdate } from './home_content';

/** Loads the group deal for the carousel. Yields nothing if the deal fails to load, so that the current one stays. */
export async function* loadGroupDeal(
  caller: Caller,
  options: ContentOptions,
): AsyncGenerator<HomeUpdate> {
  const latest = await MarketplaceService.instance().fetchLatestMarketplace(caller, options);
  if (!latest) return;
  const { pitch } = latest;
  if (!pitch?.isActive) {
    yield { groupDeal: undefined, changesCarousel: true };
    return;
  }
  const track = () =>
    HeapService.instance().track('showing_promo', {
      properties: () => ({ type: 'marketplace', pitch: String(pitch.id) }),
    });
  track();
  const page = 'app-marketplace-promo.html';
  const promo = await WebPromoService.instance().fetchWebPromo(caller, page, options);
  // If the editors have written a promotion for the deal, send the analytics event a second time. The analytics expect
  // two events in this case.
  if (promo) track();
  const isShown = promo && (promo.applyOverrides ?? true);
  yield { groupDeal: isShown ? { pitch, promo } : undefined, changesCarousel: true };
}
