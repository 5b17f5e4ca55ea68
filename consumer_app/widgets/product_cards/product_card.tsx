import { View } from 'react-native';
import { HeapService } from '../../services/heap_service';
import { RouteService } from '../../services/route_service';
import { WineStyleService } from '../../services/wine_style_service';
import { ProductCover } from '../pictures/product_cover';
import { bottomRows } from './bottom_rows';
import { CardColumn } from './card_layout';
import { ProductTexts } from './card_texts';
import { ItemCard } from './item_card';
import type { ProductCardProps } from './product_card_props';
import { ProductCardType } from './product_card_type';
import { stockBadge } from './stock_badge';
import { StelvoTexts } from './stelvo_texts';

/** A product in a list or on a shelf. `type` determines the bottom row. */
export function ProductCard(props: ProductCardProps) {
  const { product, type, onTap, tappable = false, inList = false, path } = props;
  const { opensProduct = true } = props;
  const isWine = type !== ProductCardType.Other;

  const openProduct = () => {
    const { name, urlString = '' } = product;
    HeapService.instance().track('view_product_detail_page', {
      properties: () => ({ path, product: name, product_url: urlString }),
    });
    RouteService.instance().routeToProductDetail(urlString, path, isWine, {
      abstractProductFooterButton: props.footerButton,
    });
  };
  const tapAction = onTap ?? (tappable ? openProduct : undefined);

  return (
    <View style={{ marginBottom: inList ? 24 : 0 }}>
      <ItemCard
        cover={<Cover {...props} isWine={isWine} navigateOnTap={!tapAction && opensProduct} />}
        actions={<RightHalf {...props} />}
        onTap={tapAction}
        showTapHighlight={props.showTapHighlight ?? false}
        padded={inList}
        eventName={props.eventName}
        eventProperties={props.eventProperties}
        hasCardShape
      />
    </View>
  );
}

function Cover({
  product,
  path,
  showWineStyle = false,
  showLikeThis = false,
  showStockIcon = false,
  showOutOfStock = false,
  isWine,
  navigateOnTap,
}: ProductCardProps & { isWine: boolean; navigateOnTap: boolean }) {
  const badge = showStockIcon ? stockBadge(product, { showOutOfStock }) : undefined;
  return (
    <ProductCover
      productUrl={product.urlString ?? ''}
      label={product.name}
      wineStyle={
        showWineStyle ? WineStyleService.instance().styleFromParam(product.wineStyle) : undefined
      }
      likeThis={showLikeThis ? product.likeThisEnum : undefined}
      recommendationScore={product.recommendationScore}
      trailingBadge={badge}
      isWine={isWine}
      navigateOnTap={navigateOnTap}
      eventPath={path}
    />
  );
}

function RightHalf(props: ProductCardProps) {
  const { product, type, actions } = props;
  if (type === ProductCardType.StelvoNoRating) return <StelvoTexts {...props} />;
  if (actions !== undefined) return actions;
  const BottomRow = bottomRows[type];
  return (
    <CardColumn texts={<ProductTexts product={product} />} bottomRow={<BottomRow {...props} />} />
  );
}
