import type { Product } from '../../model/product/product';
import { productRoutes } from '../../routes/product_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { CardForSale } from '../product_cards/card_for_sale';

export function WinemakerWineCard({ product, path }: { product: Product; path: string }) {
  const { name, urlString = '' } = product;
  return (
    <CardForSale
      product={product}
      showOutOfStock
      path={path}
      eventName="view_product_detail_page"
      eventProperties={() => ({ product: name, product_url: urlString })}
      onTap={() =>
        void rootNavigator.push(productRoutes.product, { productUrl: urlString, eventPath: path })
      }
    />
  );
}
