import { StyleSheet, View } from 'react-native';
import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import { separatorGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { freeBottleTexts as texts } from '../../strings/uk/free_bottle_texts';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { Separator } from '../ui_library/rows/separator';
import { TextLink } from '../ui_library/text/text_link';
import { FreeBottleTagOverlay } from './free_bottle_tag_overlay';
import { showFreeBottleSwapper } from './show_swapper';
import { useOffer } from './use_offer';

/** A free sample that is in the basket, with a link to swap it. */
export function FreeBottleCard({
  offer,
  path,
  allowRemove,
}: {
  offer: FreeBottleResponse;
  /** The card's location in the app, for analytics. */
  path: string;
  allowRemove: boolean;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { cartItem, isSwapping } = useOffer(offer);
  const { chosenProduct } = offer.freeBottle ?? {};
  if (!cartItem || !chosenProduct) return null;
  const swap = () => {
    if (!isSwapping) showFreeBottleSwapper(offer, allowRemove ? cartItem : undefined);
  };
  return (
    <View style={[{ paddingHorizontal }, isSwapping && styles.dimmed]}>
      <ProductCard
        product={chosenProduct}
        type={ProductCardType.Swap}
        showTapHighlight
        showBasketActions
        showWineStyle
        quantity={0}
        path={path}
        confirmationType={ConfirmationType.snackBar}
        swapAction={<TextLink text={allowRemove ? texts.swapOrRemove : texts.swap} onTap={swap} />}
      />
      <FreeBottleTagOverlay
        product={chosenProduct}
        style={[styles.tag, { left: paddingHorizontal + 8 }]}
      />
      <Separator thickness={2} color={separatorGrey} />
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  tag: { position: 'absolute', top: 8, pointerEvents: 'none' },
});
