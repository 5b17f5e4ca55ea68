import { useCallback, useSyncExternalStore } from 'react';
import type { AssortmentBloc } from '../../blocs/assortment_bloc';
import { homeBlocProvider } from '../../blocs/home_bloc';
import { AssortmentType } from '../../model/product/assortment_type';
import { homeTexts } from '../../strings/uk/home_texts';
import { useProvider } from '../../shared/provider_container';
import { AssortmentShelf } from '../shelves/assortment_shelf';

const titles = homeTexts.shelves;

const shelves = [
  { type: AssortmentType.BrandNew, title: titles.brandNew, path: 'brand_new' },
  { type: AssortmentType.BestOffers, title: titles.bestOffers, path: 'best_offers' },
  { type: AssortmentType.BestSellers, title: titles.bestSellers, path: 'best_sellers' },
  { type: AssortmentType.LastChance, title: titles.lastChance, path: 'last_chance' },
  { type: AssortmentType.MoreFromTavir, title: titles.moreFromTavir, path: 'more_from_tavir' },
  { type: AssortmentType.SweetSpot, title: titles.sweetSpot, path: 'sweet_spot' },
];

/** Returns the home tab's shelves with products that the shop's editors have chosen. */
export const homeShelves = (bloc: AssortmentBloc) =>
  shelves.map(({ type, title, path }, index) => (
    <AssortmentShelf
      key={type}
      assortmentType={type}
      title={title}
      bloc={bloc}
      eventPath={`home_page_${path}`}
      showSeparator={index < shelves.length - 1}
      reserveTagSpace={type === AssortmentType.BestOffers}
    />
  ));

/**
 * False if the editors have hidden the `homeShelves`. Renders the view again only if this changes, not for every state
 * of the home tab.
 */
export function useShowsShelves(): boolean {
  const bloc = useProvider(homeBlocProvider);
  const subscribe = useCallback((onChange: () => void) => bloc.state.subscribe(onChange), [bloc]);
  const read = () => bloc.rules.showHomeShelves;
  return useSyncExternalStore(subscribe, read, read);
}
