import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormatService } from '../../services/format_service';
import { alertRed, successGreen } from '../../shared/app_colors';
import { wineItemTexts as texts } from '../../strings/uk/home_texts';
import { fill } from '../../shared/fill';
import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { WineItemType } from './wine_item_props';
import type { WineItemProps } from './wine_item_props';

/** The back end sends this score if it can't predict whether the customer will like the wine. */
const unknownMatchScore = 0.6;

const Words = ({ children }: { children: string }) => (
  <AutoSizeText role="titleSmall" style={styles.words}>
    {children}
  </AutoSizeText>
);

const MatchWords = ({ match, recommendationScore }: WineItemProps) =>
  match !== undefined && match !== '?' && recommendationScore !== unknownMatchScore ? (
    <Words>{fill(texts.match, { match })}</Words>
  ) : (
    <View />
  );

const ItemButton = ({
  openBasketTab,
  product,
  ...item
}: WineItemProps & { openBasketTab: boolean }) =>
  product && (
    <ProductButton
      buttonType={AddToBasketButtonType.small}
      product={product}
      openBasketTab={openBasketTab}
      confirmationType={item.confirmationType}
      path={item.path}
      suppressConfirmation={item.suppressAddToBasketSheet}
      reloadsBasket={item.reloadBasketOnAdd}
    />
  );

const RecommendationRow = (item: WineItemProps) => (
  <>
    <MatchWords {...item} />
    {(item.purchasable ?? true) && <ItemButton {...item} openBasketTab />}
  </>
);

const FeaturedRow = (item: WineItemProps) => (
  <>
    <Words>{item.product ? FormatService.instance().formatRating(item.product) : ''}</Words>
    <ItemButton {...item} openBasketTab={false} />
  </>
);

const OrderRow = ({ price, quantity }: WineItemProps) => (
  <>
    {quantity !== undefined && (
      <Words>{fill(texts.quantity, { quantity: String(quantity) })}</Words>
    )}
    <Words>{price}</Words>
  </>
);

const VoteRow = ({ name, onNoPressed, onYesPressed, price }: WineItemProps) => (
  <>
    <AutoSizeText minFontSize={8} style={styles.words}>
      {price}
    </AutoSizeText>
    <VoteButton
      label={texts.no}
      name={name}
      color={alertRed}
      wouldBuyAgain="false"
      onPressed={onNoPressed}
    />
    <VoteButton
      label={texts.yes}
      name={name}
      color={successGreen}
      wouldBuyAgain="true"
      onPressed={onYesPressed}
    />
  </>
);

const VoteButton = ({
  label,
  name,
  color,
  wouldBuyAgain,
  onPressed,
}: {
  label: string;
  /** The name of the wine. Added to the label for screen readers, because every wine has the same two buttons. */
  name: string;
  color: string;
  wouldBuyAgain: string;
  onPressed: (() => void) | undefined;
}) => (
  <CustomButton
    type={ButtonType.primary}
    size={ButtonSize.smallest}
    color={color}
    eventName="unrated_wines_button_tap"
    eventProperties={() => ({ would_buy_again: wouldBuyAgain })}
    onPressed={() => onPressed?.()}
    accessibilityLabel={fill(texts.vote, { answer: label, name })}
    style={styles.vote}
  >
    {label}
  </CustomButton>
);

const rows: Partial<Record<WineItemType, ComponentType<WineItemProps>>> = {
  [WineItemType.Featured]: FeaturedRow,
  [WineItemType.Order]: OrderRow,
  [WineItemType.Recommendation]: RecommendationRow,
  [WineItemType.Swap]: MatchWords,
  [WineItemType.Vote]: VoteRow,
};

/** The last row of an item, such as a price with buttons. Its content depends on `itemType`. */
export function ActionRow(item: WineItemProps) {
  const Row = item.itemType && rows[item.itemType];
  return Row ? <Row {...item} /> : null;
}

const styles = StyleSheet.create({
  words: { flexShrink: 1, flexGrow: 1 },
  vote: { minWidth: 60, minHeight: 36, marginLeft: 8, paddingHorizontal: 8, alignSelf: 'center' },
});
