import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { ExpiredItemsBloc, addedItemProperties } from '../../blocs/expired_items_bloc';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { ExpiredItemsEventAdd } from '../../blocs/events/bloc_expired_items_event';
import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { HeapService } from '../../services/heap_service';
import { RouteService } from '../../services/route_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { fill } from '../../shared/fill';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { inertProps } from '../ui_library/inert_props';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { CartItemDismissButton } from './cart_item_dismiss_button';

/** Lists the products that were removed from the basket because they sold out, and those that are back in stock. */
export function ExpiredItems({
  items,
  bloc,
}: {
  items: readonly ExpiredCartItem[];
  bloc: BasketBloc;
}) {
  useBlocState(ExpiredItemsBloc.instance());
  const soldOut = items.filter((item) => item.expirationReason === 'Sold out');
  const stillSoldOut = soldOut.filter((item) => !item.nowInStock);
  const backInStock = soldOut.filter((item) => item.nowInStock);
  return (
    <>
      {stillSoldOut.length > 0 && (
        <View style={styles.group}>
          <View style={styles.heading}>
            <AppText role="titleSmall" isHeading>
              {texts.whoops}
            </AppText>
            <AppText>{texts.soldOut}</AppText>
          </View>
          {stillSoldOut.map((item) => (
            <Row key={item.id} item={item} bloc={bloc} isAlternate>
              <SoldOutItem item={item} />
            </Row>
          ))}
        </View>
      )}
      {backInStock.length > 0 && (
        <View style={styles.group}>
          <AppText>{texts.backInStock}</AppText>
          {backInStock.map((item) => (
            <Row key={item.id} item={item} bloc={bloc} isAlternate={false}>
              <BackInStockItem item={item} />
            </Row>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * A row about a product that sold out or is back in stock. After a press on one of its buttons, the row is dimmed and
 * disabled until the back end has responded.
 */
function Row({
  item,
  bloc,
  isAlternate,
  children,
}: {
  item: ExpiredCartItem;
  bloc: BasketBloc;
  /** True if "Add" adds an alternative, since the product is still sold out. False if it adds the product itself. */
  isAlternate: boolean;
  children: ReactNode;
}) {
  const isStacked = useHasLargeText();
  const productId = isAlternate ? item.alternateProductId : item.productId;
  const product = (isAlternate ? item.alternateProductName : item.name) ?? '';
  return (
    <View
      {...inertProps(item.isUpdating)}
      style={[isStacked ? styles.stack : styles.row, item.isUpdating && styles.dimmed]}
    >
      <View style={!isStacked && styles.words}>{children}</View>
      <View style={styles.buttons}>
        {productId !== undefined && (
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.smallest}
            eventName="cart_add"
            eventProperties={() => addedItemProperties(item, isAlternate)}
            accessibilityLabel={fill(texts.addProduct, { product })}
            onPressed={() =>
              ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(item, isAlternate))
            }
            style={styles.add}
          >
            {texts.add}
          </CustomButton>
        )}
        <CartItemDismissButton item={item} bloc={bloc} />
      </View>
    </View>
  );
}

const quantityAndName = ({ name = '', quantity = 1 }: ExpiredCartItem) =>
  fill(texts.times, { quantity: String(quantity), name });

function SoldOutItem({ item }: { item: ExpiredCartItem }) {
  const { alternateProductName = '', alternateProductUrlString: url } = item;
  const open = () => {
    HeapService.instance().track('tap_expired_cart_item_alternate_product', {
      properties: () => ({
        expired_product: item.name,
        expired_product_url: item.productUrl,
        expiration_reason: item.expirationReason,
        alternate_product: alternateProductName,
        alternate_product_url: url,
        alternate_product_display_reason: item.alternateProductDisplayReason,
      }),
    });
    if (url) openProduct(url, 'expired_item_alternate_product');
  };
  return (
    <>
      <AppText role="titleSmall">{quantityAndName(item)}</AppText>
      {url && (
        <AppText>
          {item.formattedAlternateProductDisplayReason}
          <InlineLink words={alternateProductName} onPress={open} />
        </AppText>
      )}
    </>
  );
}

function BackInStockItem({ item }: { item: ExpiredCartItem }) {
  const { name = '', productUrl = '', quantity = 1 } = item;
  const open = () => {
    HeapService.instance().track('tap_back_in_stock_item', {
      properties: () => ({ product: name, product_url: productUrl }),
    });
    openProduct(productUrl, 'back_in_stock_item');
  };
  return (
    <AppText numberOfLines={5}>
      {fill(texts.quantity, { quantity: String(quantity) })}
      <Text style={{ fontFamily: fonts.robotoBold }}>
        <InlineLink words={name} onPress={open} />
      </Text>
      {texts.nowBack}
    </AppText>
  );
}

const openProduct = (url: string, eventPath: string) =>
  RouteService.instance().routeToProductDetail(url, eventPath, true);

const styles = StyleSheet.create({
  group: { gap: 16, marginBottom: 24 },
  heading: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { gap: 8 },
  dimmed: { opacity: 0.5 },
  words: { flex: 1 },
  // The negative margin lets the touch area of the icon extend beyond the edge of the row.
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8, marginRight: -10 },
  add: { minWidth: 64, paddingHorizontal: 8 },
});
