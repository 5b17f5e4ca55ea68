import type { Product } from '../../model/product/product';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { TextLink } from '../ui_library/text/text_link';
import { BottomRow, CardColumn } from './card_layout';
import { PercentageMatch, ProductTexts } from './card_texts';
import { ProductCard } from './product_card';
import { ProductCardType } from './product_card_type';

const path = 'next_case/in_the_case';

/** A wine in the customer's next case. */
export const ProductCardInThisCase = ({
  product,
  onSwap,
}: {
  product: Product;
  onSwap?: () => void;
}) => (
  <ProductCard
    product={product}
    type={ProductCardType.Order}
    tappable
    showTapHighlight
    showBasketActions
    showWineStyle
    path={path}
    confirmationType={ConfirmationType.snackBar}
    actions={<Actions product={product} onSwap={onSwap} />}
  />
);

function Actions({ product, onSwap }: { product: Product; onSwap: (() => void) | undefined }) {
  const swap = () => {
    const { name, urlString } = product;
    HeapService.instance().track('swap_product', {
      properties: () => ({ path, product: name, product_url: urlString }),
    });
    onSwap?.();
  };
  return (
    <CardColumn
      texts={<ProductTexts product={product} />}
      bottomRow={
        <BottomRow
          text={<PercentageMatch product={product} />}
          control={
            onSwap && (
              <TextLink
                text={strings.cards.swap}
                // The list has one "swap" link per bottle, so the label for screen readers names the wine.
                label={`${strings.cards.swap} ${product.name ?? ''}`}
                onTap={swap}
              />
            )
          }
        />
      }
    />
  );
}
