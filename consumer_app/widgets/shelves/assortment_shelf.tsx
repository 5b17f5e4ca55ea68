import { useEffect } from 'react';
import type { AssortmentBloc } from '../../blocs/assortment_bloc';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
} from '../../blocs/events/bloc_assortment_event';
import type { AssortmentType } from '../../model/product/assortment_type';
import { useBlocState } from '../../shared/bloc_hooks';
import { SmallProductShelf } from './small_product_shelf';
import type { SmallProductShelfProps } from './small_product_shelf';

/** A shelf with an assortment: a list of products that the shop has put together. */
export function AssortmentShelf({
  assortmentType: type,
  bloc,
  ...shelf
}: Omit<SmallProductShelfProps, 'list' | 'onLoad'> & {
  assortmentType: AssortmentType;
  bloc: AssortmentBloc;
}) {
  useBlocState(bloc);
  useEffect(() => bloc.emitEvent(new AssortmentEventFetch(type)), [bloc, type]);
  return (
    <SmallProductShelf
      {...shelf}
      list={bloc.listOf(type)}
      onLoad={() => bloc.emitEvent(new AssortmentEventFetchNextPage(type))}
    />
  );
}
