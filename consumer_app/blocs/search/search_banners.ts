import type { WebPromoData } from '../../model/promos/web_promo_data';
import { searchTypeStrings } from '../../model/search/search_type';
import type { SearchType } from '../../model/search/search_type';
import { silent } from '../../services/http/back_end_call';
import { WebPromoService } from '../../services/web_promo_service';
import type { Caller } from '../bloc_event_state_base';

/**
 * Loads the promotional banner above the search results. Each kind of product can have its own banner, but most have
 * none.
 */
export class SearchBanners {
  private readonly bannersByType = new Map<SearchType, WebPromoData>();

  of(type: SearchType | undefined): WebPromoData | undefined {
    return type && this.bannersByType.get(type);
  }

  /**
   * Loads the banner for this kind of product, unless it was loaded before. Returns true if there is a new banner to
   * show.
   */
  async fetch(type: SearchType | undefined, caller: Caller): Promise<boolean> {
    if (!type || this.bannersByType.has(type)) return false;
    const page = `app-search-results-${searchTypeStrings[type]}-banner.html`;
    const banner = await WebPromoService.instance().fetchWebPromo(caller, page, silent);
    if (banner) this.bannersByType.set(type, banner);
    return banner !== undefined;
  }
}
