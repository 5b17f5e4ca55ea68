import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Animated } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { UpdateCartEventDecrease } from '../../blocs/events/bloc_update_cart_event';
import type { CartItem } from '../../model/checkout/cart_item';
import { DeviceService } from '../../services/device_service';
import { strings } from '../../services/string_service';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { alertRed, brandBlue, textGrey } from '../../shared/app_colors';
import { useIsTablet } from '../../shared/theme_context';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import { CaseCover } from '../pictures/case_cover';
import { ProductCover } from '../pictures/product_cover';
import { ItemCard } from '../product_cards/item_card';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds } from '../ui_library/text/text_bounds';
import { LowStockIndicator } from '../ui_library/tags/stock_indicators';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { SwipeableRow } from '../ui_library/rows/swipeable_row';
import { SpecialDeliveryTag } from '../ui_library/tags/special_delivery_tag';
import { Tag } from '../ui_library/tags/tag';
import { BasketQuantity } from './basket_quantity';

interface BasketTileProps {
  item: CartItem;
  bloc: BasketBloc;
  scrollOffset: Animated.Value;
}

/** One line of the basket. Dimmed while a change to the line is being saved. */
export function BasketTile({ item, bloc, scrollOffset }: BasketTileProps) {
  const minHeight = DeviceService.instance().coverHeight(useWindowDimensions());
  const remove = () => bloc.emitEvent(new UpdateCartEventDecrease(item, item.quantity ?? 1));
  return (
    <View
      role="listitem"
      aria-label={item.name}
      style={{ opacity: bloc.updatingItems.has(item.id) ? 0.5 : 1 }}
    >
      <SwipeableRow
        scrollOffset={scrollOffset}
        actions={[{ label: strings.shared.remove, color: alertRed, onPress: remove }]}
        actionShare={1 / 3}
        gap={8}
        onSwipedAway={remove}
      >
        <View style={styles.card}>
          <ItemCard
            cover={<Cover item={item} />}
            actions={<Details item={item} bloc={bloc} onRemove={remove} />}
            spacing={8}
            padded
            style={{ minHeight }}
          />
        </View>
      </SwipeableRow>
    </View>
  );
}

function Cover({ item }: { item: CartItem }) {
  const { name, productUrl = '', freeBottleId, lowStock, preorder } = item;
  const hasTag = preorder || freeBottleId !== undefined;
  const coverProps = {
    label: name,
    eventPath: 'basket_tile',
    trailingBadge: (hasTag || lowStock) && (
      <View style={styles.badges}>
        {hasTag && (
          <Tag
            text={preorder ? texts.preorder : texts.free}
            fontSize={preorder ? 12 : 14}
            fontWeight="400"
            textColor="white"
            backgroundColor={brandBlue}
          />
        )}
        {lowStock && <LowStockIndicator />}
      </View>
    ),
  };
  return item.isCase ? (
    <CaseCover caseUrl={productUrl} {...coverProps} />
  ) : (
    <ProductCover productUrl={productUrl} wineStyle={item.wineStyleDescEnum} {...coverProps} />
  );
}

function Details({
  item,
  bloc,
  onRemove,
}: {
  item: CartItem;
  bloc: BasketBloc;
  onRemove: () => void;
}) {
  const isTablet = useIsTablet();
  return (
    <View style={[styles.details, isTablet && styles.tabletDetails]}>
      <View style={styles.top}>
        <View style={styles.heading}>
          <View style={styles.name}>
            <NarrowTextBounds margins={binWidth}>
              <AppText role="headlineSmall" style={isTablet && { fontSize: 20 }}>
                {item.name}
              </AppText>
            </NarrowTextBounds>
          </View>
          <PressableSurface
            role="button"
            aria-label={fill(texts.removeLine, { product: item.name ?? '' })}
            onPress={onRemove}
            style={styles.remove}
          >
            <AppIcon name="bin" size={20} color={textGrey} />
          </PressableSurface>
        </View>
        {item.isCase && item.specialDelivery && <SpecialDeliveryTag />}
      </View>
      <BasketQuantity item={item} bloc={bloc} />
    </View>
  );
}

const binWidth = 32;

const styles = StyleSheet.create({
  card: { paddingVertical: 8, backgroundColor: 'white' },
  badges: { alignItems: 'flex-end', gap: 8 },
  details: { flex: 1, justifyContent: 'space-between', gap: 4 },
  tabletDetails: { paddingVertical: 8 },
  top: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'flex-start' },
  name: { flex: 1 },
  // The touch area is larger than the bin icon. Negative margins keep the icon in the corner of the card.
  remove: {
    width: 44,
    height: 44,
    marginTop: -8,
    marginRight: -12,
    marginBottom: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
