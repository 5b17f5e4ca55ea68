import { useCallback, useMemo } from 'react';
import type { ReactNode } from 'react';
import type { BasketBloc } from '../../blocs/basket_bloc';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { ListSource } from '../../blocs/pieces/paged_list';
import type { Product } from '../../model/product/product';
import { ErrorText } from '../ui_library/messages/error_text';
import { ListEnd } from '../ui_library/page/list_end';
import { NarrowTextBounds, useTextBounds } from '../ui_library/text/text_bounds';
import { ListShelf } from './list_shelf';
import { ShelfProduct, ShelfProductPlaceholder } from './shelf_product';
import { FixedHeightShelf } from './fixed_height_shelf';
import { ShimmerSmallShelf } from './shimmer_shelves';
import { useSmallCover } from './use_small_cover';
import { TitledShelf } from './titled_shelf';

export interface SmallProductShelfProps {
  title: string;
  list: ListSource<Product>;
  /** Loads the next page, or retries the one that failed. */
  onLoad: () => void;
  /**
   * Set on the basket page. The shelf then hides products that are in the basket or out of stock. All other products
   * get a button to add them to the basket.
   */
  basketBloc?: BasketBloc | undefined;
  showSeparator?: boolean;
  eventPath: string;
  eventProperties?: (() => EventProperties) | undefined;
  /** Reserves space for tags. Set if some of the products are cases with a tag. */
  reserveTagSpace?: boolean;
}

const noProducts: readonly Product[] = [];

const keyOf = ({ urlString }: Product, index: number) => `${index} ${urlString}`;

/** A titled shelf of products with small pictures. Renders nothing if there are no products. */
export function SmallProductShelf(props: SmallProductShelfProps) {
  const { title, list, onLoad, basketBloc, eventPath, eventProperties } = props;
  const { showSeparator = false, reserveTagSpace = false } = props;
  const { width } = useTextBounds();
  const cover = useSmallCover();

  const all = list.items ?? noProducts;
  const cart = basketBloc?.cart;
  const products = useMemo(
    () => (basketBloc ? all.filter((product) => isOffered(product, cart?.presentItems)) : all),
    [all, basketBloc, cart],
  );
  const renderItem = useCallback(
    (product: Product) => <ShelfProduct {...{ product, basketBloc, eventPath, eventProperties }} />,
    [basketBloc, eventPath, eventProperties],
  );

  const placeholder = (
    <ShelfProductPlaceholder hasTag={reserveTagSpace} hasButton={basketBloc !== undefined} />
  );
  let content: ReactNode;
  if (products.length > 0) {
    content = (
      <ListShelf
        items={products}
        keyOf={keyOf}
        renderItem={renderItem}
        placeholder={placeholder}
        list={list}
        onLoad={onLoad}
      />
    );
  } else if (cart && all.length > 0 && list.hasMore) {
    // All loaded products are hidden, so the customer can't scroll to load the next page. `ListEnd` loads it.
    content = (
      <FixedHeightShelf placeholder={placeholder}>
        <ListEnd list={list} onLoad={onLoad} />
      </FixedHeightShelf>
    );
  } else if (list.hasFailed) {
    content = (
      <FixedHeightShelf placeholder={placeholder}>{<ErrorText onTap={onLoad} />}</FixedHeightShelf>
    );
  } else if (!list.items) {
    content = (
      <FixedHeightShelf placeholder={placeholder}>{<ShimmerSmallShelf />}</FixedHeightShelf>
    );
  } else return null;

  return (
    <TitledShelf title={title} showSeparator={showSeparator}>
      <NarrowTextBounds margins={width - cover.width}>{content}</NarrowTextBounds>
    </TitledShelf>
  );
}

/** False for products that are out of stock, or already in the basket. Also false until the basket has loaded. */
const isOffered = (product: Product, lines: readonly { productId?: number }[] | undefined) =>
  lines !== undefined &&
  product.isInStock &&
  !lines.some(({ productId }) => productId === product.id);
