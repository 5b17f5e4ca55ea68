import { useEffect } from 'react';
import type { AssortmentBloc } from '../../blocs/assortment_bloc';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
} from '../../blocs/events/bloc_assortment_event';
import type { AssortmentState } from '../../blocs/states/bloc_assortment_state';
import type { AssortmentType } from '../../model/product/assortment_type';
import { SmallProductShelf } from './small_product_shelf';
import type { SmallProductShelfProps } from './small_product_shelf';

type Shared = Pick<
  SmallProductShelfProps<AssortmentState>,
  'title' | 'basketBloc' | 'showSeparator' | 'eventPath' | 'eventProperties' | 'reserveTagSpace'
>;

/** The shelf of one list that the editors keep. */
export function AssortmentShelf({
  assortmentType: type,
  bloc,
  ...rest
}: Shared & { assortmentType: AssortmentType; bloc: AssortmentBloc }) {
  const fetch = () => bloc.emitEvent(new AssortmentEventFetch(type, 0));
  useEffect(() => bloc.emitEvent(new AssortmentEventFetch(type, 0)), [bloc, type]);
  return (
    <SmallProductShelf
      {...rest}
      bloc={bloc}
      getProducts={() => bloc.getProducts(type)}
      moreToLoad={() => bloc.moreToLoad(type)}
      onLoadMore={() => bloc.emitEvent(new AssortmentEventFetchNextPage(type))}
      isFetching={() => bloc.isFetching(type)}
      hasFailed={() => bloc.hasFailed(type)}
      onRetry={fetch}
    />
  );
}
