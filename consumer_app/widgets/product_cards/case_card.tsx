import { StyleSheet, View } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { Case } from '../../model/product/case';
import { ProductService } from '../../services/product_service';
import { useIsTablet } from '../../shared/theme_context';
import { CaseCover } from '../pictures/case_cover';
import { AppText } from '../ui_library/text/app_text';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';
import { FreeDeliveryTag } from '../ui_library/tags/free_delivery_tag';
import { SpecialDeliveryTag } from '../ui_library/tags/special_delivery_tag';
import { CardButton } from './card_button';
import { BottomRow, CardColumn } from './card_layout';
import { CardTitle, ProductHeader } from './card_texts';
import { ItemCard } from './item_card';
import { stockBadge } from './stock_badge';

interface CaseCardProps {
  product: AbstractProduct;
  onTap?: () => void;
  inList?: boolean;
  showCaseSize?: boolean;
  /** Set to show "sold out" instead of "out of stock". */
  soldOut?: boolean;
  showOutOfStock?: boolean;
  path: string;
  eventName?: string;
  confirmationType?: ConfirmationType;
  eventProperties?: () => EventProperties;
}

export function CaseCard(props: CaseCardProps) {
  const { product, onTap, inList = false, showOutOfStock, soldOut, path } = props;
  const isTablet = useIsTablet();
  const wineStyles = product instanceof Case ? product.wineStyles : undefined;
  return (
    <View style={{ marginBottom: inList ? 24 : 0 }}>
      <ItemCard
        cover={
          <CaseCover
            caseUrl={product.urlString ?? ''}
            label={product.name}
            styles={ProductService.instance().wineStyleListFromString(wineStyles)}
            trailingBadge={stockBadge(product, { showOutOfStock, soldOut })}
            navigateOnTap={!onTap}
            eventPath={path}
          />
        }
        actions={<CardColumn texts={<Texts {...props} />} bottomRow={<PricingRow {...props} />} />}
        onTap={onTap}
        padded={inList}
        eventName={props.eventName}
        eventProperties={props.eventProperties}
        hasCardShape={isTablet}
      />
    </View>
  );
}

function Texts({ product }: CaseCardProps) {
  const isTablet = useIsTablet();
  const isSpecial = product.specialDelivery === true;
  const isFree = product instanceof Case && product.freeDelivery === true;
  return (
    <>
      <CardTitle>{product.name}</CardTitle>
      {(isSpecial || isFree) && (
        <View style={styles.tags}>
          {isSpecial && <SpecialDeliveryTag />}
          {/* Phones only have space for one tag. Prefer the one for quick delivery, which is more informative. */}
          {isFree && (isTablet || !isSpecial) && <FreeDeliveryTag />}
        </View>
      )}
      {isTablet && product.formattedHeader !== '' && (
        <ProductHeader header={product.formattedHeader} />
      )}
    </>
  );
}

const PricingRow = ({ showCaseSize = false, ...card }: CaseCardProps) => (
  <BottomRow
    text={
      showCaseSize && card.product instanceof Case && <AppText>{card.product.caseSize}</AppText>
    }
    control={<CardButton {...card} />}
  />
);

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
