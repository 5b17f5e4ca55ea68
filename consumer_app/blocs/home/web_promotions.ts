import { WebPromoDataList } from '../../model/promos/web_promo_data';
import { WebPromoService } from '../../services/web_promo_service';
import { gather } from '../../shared/gather';
import type { Caller } from '../bloc_event_state_base';
import type { HomeBloc } from '../home_bloc';

/** What a part of the home tab has found, for the fields of its bloc. */
export type HomeFinds = Partial<Pick<HomeBloc, 'webPromoList' | 'webBanner'>>;

/** One page that hangs must not hide every promotion. */
const patience = 5_000;

export async function* findWebPromotions(caller: Caller): AsyncGenerator<HomeFinds> {
  const requests = await WebPromoService.instance().fetchWebPromoList(caller);
  if (!requests) return;
  for await (const promos of gather(requests, patience)) {
    yield { webPromoList: new WebPromoDataList(promos) };
  }
}

export async function* findWebBanner(caller: Caller): AsyncGenerator<HomeFinds> {
  const page = 'app-home-web-banner.html';
  yield { webBanner: await WebPromoService.instance().fetchWebPromo(caller, page) };
}
