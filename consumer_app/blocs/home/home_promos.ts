import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import type { Pitch } from '../../model/marketplace/pitch';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import type { NextCase } from '../../model/subscription/next_case';

/** The kinds of promotions in the carousel. */
export enum HomePromo {
  web = 'HomePromo.web',
  freeBottle = 'HomePromo.freeBottle',
  marketplace = 'HomePromo.marketplace',
  wineCellaroNextCaseReady = 'HomePromo.wineCellaroNextCaseReady',
  vellaraNextCaseReady = 'HomePromo.vellaraNextCaseReady',
}

/**
 * A promotion for the next case of a subscription. Shown as long as the customer can see and change the case's
 * contents.
 */
export interface NextCasePromo {
  readonly kind: HomePromo.wineCellaroNextCaseReady | HomePromo.vellaraNextCaseReady;
  readonly item: NextCase;
}

/** An active group deal, and the promotion that the editors have written for it. */
export interface GroupDeal {
  readonly pitch: Pitch;
  readonly promo: WebPromoData;
}

export type PromoEntry =
  | NextCasePromo
  | { readonly kind: HomePromo.freeBottle; readonly item: FreeBottleResponse }
  | { readonly kind: HomePromo.marketplace; readonly item: GroupDeal }
  | { readonly kind: HomePromo.web; readonly item: WebPromoData };

/** Returns a value that identifies a promotion: an id, or the record itself for the editors' promotions. */
function identity({ kind, item }: PromoEntry): unknown {
  switch (kind) {
    case HomePromo.freeBottle:
      return item.freeBottle?.id;
    case HomePromo.marketplace:
      return `deal ${item.pitch.id}`;
    case HomePromo.wineCellaroNextCaseReady:
    case HomePromo.vellaraNextCaseReady:
      return `case ${item.customerSubscription?.id}`;
    case HomePromo.web:
      return item;
  }
}

/** Returns the updated pages of the carousel. Pages that are already shown keep their order and come first. */
export function keepPositions(
  shown: readonly PromoEntry[],
  entries: readonly PromoEntry[],
): readonly PromoEntry[] {
  const kept = shown.flatMap(
    (previous) => entries.find((entry) => identity(entry) === identity(previous)) ?? [],
  );
  return [...kept, ...entries.filter((entry) => !kept.includes(entry))];
}
