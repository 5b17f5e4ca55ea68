import type { Product } from '../../model/product/product';
import { productRoutes } from '../../routes/product_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';
import { ConfirmationType } from '../ui_library/buttons/button_enums';

/** One of a winemaker's own wines. */
export function WinemakerWineCard({ product, path }: { product: Product; path: string }) {
  const { name, urlString = '' } = product;
  return (
    <ProductCard
      product={product}
      type={ProductCardType.Order}
      tappable
      showTapHighlight
      showBasketActions
      showLikeThis
      showStockIcon
      showOutOfStock
      showWineStyle
      showFreePrice
      path={path}
      confirmationType={ConfirmationType.topSheet}
      eventName="view_product_detail_page"
      eventProperties={() => ({ product: name, product_url: urlString })}
      onTap={() =>
        void rootNavigator.push(productRoutes.product, { productUrl: urlString, eventPath: path })
      }
    />
  );
}
