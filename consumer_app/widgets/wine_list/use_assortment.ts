import { useState } from 'react';
import { AssortmentBloc } from '../../blocs/assortment_bloc';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
  AssortmentEventRefreshCache,
} from '../../blocs/events/bloc_assortment_event';
import type { AssortmentType } from '../../model/product/assortment_type';
import type { Product } from '../../model/product/product';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';

const none: Product[] = [];

/** One list of products that loads page by page. */
export function useAssortment(type: AssortmentType) {
  const bloc = useOwnedBloc(() => {
    const created = new AssortmentBloc();
    created.emitEvent(new AssortmentEventFetch(type, 0));
    return created;
  });
  const { state, version } = useBlocState(bloc);
  const [retriedAt, setRetriedAt] = useState(-1);

  // A refresh empties the bloc; until it has brought something, the customer keeps the old list.
  const loaded = bloc.getProducts(type);
  const [shown, setShown] = useState<{ version: number; products: Product[] }>();
  if (loaded && shown?.version !== version) setShown({ version, products: loaded });

  const hasFailed = state?.canLoadMore === false && retriedAt !== version;
  return {
    products: shown?.products ?? none,
    hasFailed,
    isLoading: !hasFailed && (!loaded || bloc.moreToLoad(type) || retriedAt === version),
    /** The list asks for more whenever its end is in sight, after the last page too. */
    loadMore: () => {
      if (bloc.moreToLoad(type)) bloc.emitEvent(new AssortmentEventFetchNextPage(type));
    },
    retry: () => {
      setRetriedAt(version);
      bloc.emitEvent(new AssortmentEventFetch(type, bloc.pageNumbers.get(type) ?? 0));
    },
    /** Settles once the first page is there, or has failed. */
    refresh: () =>
      new Promise<void>((resolve) => {
        const stop = bloc.state.subscribe(() => {
          if (bloc.state.latest?.isFetching) return;
          stop();
          resolve();
        });
        bloc.emitEvent(new AssortmentEventRefreshCache());
      }),
  };
}
