import { StyleSheet, View } from 'react-native';
import type { Animated } from 'react-native';
import { AssortmentBloc } from '../../blocs/assortment_bloc';
import type { BasketBloc } from '../../blocs/basket_bloc';
import type { Cart } from '../../model/checkout/cart';
import type { CartItem } from '../../model/checkout/cart_item';
import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BasketService } from '../../services/basket_service';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { FreeBottleBasketPromotion } from '../free_bottle/free_bottle_basket_promotion';
import { FreeBottleCard } from '../free_bottle/free_bottle_card';
import { useSamples } from '../free_bottle/use_samples';
import { useRowRemovalGuard } from '../navigation/double_tap_guard';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { Separator } from '../ui_library/rows/separator';
import { TextContainer } from '../ui_library/text/text_container';
import { BasketTile } from './basket_tile';
import { CartStatusIndicator } from './cart_status_indicator';
import { BasketUpsellShelf } from './basket_upsell_shelf';
import { CheckoutButton } from './checkout_button';
import { ExpiredItems } from './expired_items';
import { PriceBreakdown } from './price_breakdown';
import { SuggestedCases } from './suggested_cases';

const keyOf = ({ id }: CartItem | ExpiredCartItem) => String(id);

export function BasketView({
  bloc,
  cart,
  scrollOffset,
  onHelpClosed,
}: {
  bloc: BasketBloc;
  cart: Cart;
  scrollOffset: Animated.Value;
  /** Called when the customer closes the sheet with recommended wines. */
  onHelpClosed: () => void;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const inset = { paddingHorizontal };
  const { topMessages = [], disableCheckout = false } = bloc.basketMessage ?? {};
  const items = cart.presentItems;
  const expired = cart.filteredExpiredCartItems;
  useRowRemovalGuard(items, keyOf);
  useRowRemovalGuard(expired, keyOf);
  const preorders = items.filter((item) => item.preorder);
  const { offers, samples } = useSamples(cart);
  const assortments = useOwnedBloc(() => new AssortmentBloc({ cacheResults: true }));
  const upsell = bloc.upsellAssortmentType && (
    // When the first product is added to the basket, this shelf moves to the end of the page. The key prevents the
    // shelf from reloading its products then.
    <BasketUpsellShelf key="upsell" basketBloc={bloc} bloc={assortments} />
  );
  const isSample = ({ freeBottleId }: CartItem) =>
    samples.some(({ freeBottle }) => freeBottle?.id === freeBottleId);
  const others = items.filter((item) => !item.preorder && !isSample(item));
  const renderTiles = (group: readonly CartItem[]) => (
    <View role="list">
      {group.map((item) => (
        <BasketTile key={item.id} item={item} bloc={bloc} scrollOffset={scrollOffset} />
      ))}
    </View>
  );

  return (
    <>
      {topMessages.length > 0 && (
        <View style={[inset, styles.messages]}>
          <TextContainer texts={topMessages} />
        </View>
      )}
      {items.length === 0 && <Greeting />}
      {expired.length > 0 && !disableCheckout && (
        <View style={inset}>
          <ExpiredItems items={expired} bloc={bloc} />
        </View>
      )}
      {offers.map((offer) => (
        <View key={offer.freeBottle?.id} style={inset}>
          <FreeBottleBasketPromotion offer={offer} />
        </View>
      ))}
      {(items.length > 0 || !!cart.missingBottles) && (
        <View style={[inset, styles.status]}>
          <CartStatusIndicator bloc={bloc} cart={cart} onHelpClosed={onHelpClosed} />
        </View>
      )}
      {items.length === 0 && (upsell ?? <SuggestedCases bloc={assortments} />)}
      {samples.map((offer) => (
        <FreeBottleCard
          key={offer.freeBottle?.id}
          offer={offer}
          path="basket_page/free_bottle"
          allowRemove
        />
      ))}
      {preorders.length > 0 && (
        <>
          <Heading text={texts.preorders} />
          {renderTiles(preorders)}
          {others.length > 0 && <Heading text={texts.otherItems} />}
        </>
      )}
      {renderTiles(others)}
      {items.length > 0 && (
        <View style={[inset, styles.payment]}>
          <PriceBreakdown cart={cart} />
          {!disableCheckout && (
            <CheckoutButton
              bloc={bloc}
              explanation={BasketService.instance().getUserAction(bloc)}
            />
          )}
        </View>
      )}
      {items.length > 0 && upsell}
    </>
  );
}

function Greeting() {
  const firstName = useProvider(customerProvider)?.firstName ?? '';
  return (
    <View style={styles.greeting}>
      <AutoSizeText role="headlineMedium" isHeading maxLines={2} style={styles.greetingText}>
        {fill(texts.empty, { firstName })}
      </AutoSizeText>
      <Separator spacingMultiplier={3} />
    </View>
  );
}

function Heading({ text }: { text: string }) {
  const marginHorizontal = useHorizontalPagePadding();
  return (
    <AppText role="headlineMedium" isHeading style={[styles.heading, { marginHorizontal }]}>
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  messages: { marginBottom: 16 },
  status: { marginBottom: 16 },
  greeting: { paddingTop: 24, paddingHorizontal: 24 },
  greetingText: { textAlign: 'center' },
  heading: { marginVertical: 8 },
  payment: { paddingVertical: 16, gap: 16 },
});
