import type { ReactNode } from 'react';
import type { Product } from '../../model/product/product';
import { DetailHeader } from '../detail_page/detail_header';
import { ImageService } from '../../services/image_service';
import { WineStyleService } from '../../services/wine_style_service';
import { ProductWouldBuyAgain } from './would_buy_again_indicator';

/** The picture of a product, with its wine style and its ratings. */
export function ProductDetailHeader({
  product,
  showWouldBuyAgain,
  tag,
}: {
  product: Product;
  showWouldBuyAgain: boolean;
  tag?: ReactNode;
}) {
  const { urlString = '', wineStyle } = product;
  const style = WineStyleService.instance().styleFromParam(wineStyle);
  return (
    <DetailHeader
      imageUrl={ImageService.instance().productBackground(urlString)}
      fit="cover"
      badge={showWouldBuyAgain && <ProductWouldBuyAgain product={product} />}
      tag={tag}
      wineStyles={wineStyle === undefined ? [] : [{ style, count: 1 }]}
    />
  );
}
