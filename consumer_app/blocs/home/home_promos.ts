import type { WebPromoData } from '../../model/promos/web_promo_data';

/** The kinds of promotions in the carousel, in their order. */
export enum HomePromo {
  web = 'HomePromo.web',
}

export interface PromoEntry {
  readonly kind: HomePromo.web;
  readonly item: WebPromoData;
}

const isSame = (one: PromoEntry, other: PromoEntry) => one.item === other.item;

/** The newest entries, of which those that are shown already keep their places. */
export function inPlace(
  shown: readonly PromoEntry[],
  entries: readonly PromoEntry[],
): readonly PromoEntry[] {
  const kept = shown.flatMap((old) => entries.find((entry) => isSame(entry, old)) ?? []);
  return [...kept, ...entries.filter((entry) => !kept.includes(entry))];
}
