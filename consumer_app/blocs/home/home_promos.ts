import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import type { WebPromoData } from '../../model/promos/web_promo_data';

/** The kinds of promotions in the carousel. */
export enum HomePromo {
  web = 'HomePromo.web',
  freeBottle = 'HomePromo.freeBottle',
}

export type PromoEntry =
  | { readonly kind: HomePromo.freeBottle; readonly item: FreeBottleResponse }
  | { readonly kind: HomePromo.web; readonly item: WebPromoData };

/** What stays the same when a promotion has changed. */
const identity = ({ kind, item }: PromoEntry): unknown =>
  kind === HomePromo.freeBottle ? item.freeBottle?.id : item;

/** The newest entries, of which those that are shown already keep their places. */
export function inPlace(
  shown: readonly PromoEntry[],
  entries: readonly PromoEntry[],
): readonly PromoEntry[] {
  const kept = shown.flatMap(
    (old) => entries.find((entry) => identity(entry) === identity(old)) ?? [],
  );
  return [...kept, ...entries.filter((entry) => !kept.includes(entry))];
}
