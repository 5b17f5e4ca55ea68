import { StyleSheet, View } from 'react-native';
import type { BatchCaseLine } from '../../../model/subscription/batch_case_line';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import type { Product } from '../../../model/product/product';
import { sharedTexts } from '../../../strings/uk/shared_texts';
import { FreeBottleTagOverlay } from '../../free_bottle/free_bottle_tag_overlay';
import { useNavigator } from '../../navigation/page_context';
import { ProductCard } from '../../product_cards/product_card';
import { ProductCardInThisCase } from '../../product_cards/product_card_in_this_case';
import { ProductCardType } from '../../product_cards/product_card_type';
import { ConfirmationType } from '../../ui_library/buttons/button_enums';
import { Separator } from '../../ui_library/rows/separator';
import { TextLink } from '../../ui_library/text/text_link';
import { showFreeBottleChoices } from './show_free_bottle_choices';
import { showProductSwaps } from './product_swaps';

/** A card for each bottle of the next case. Some bottles can be swapped. */
export function InTheCase({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) {
  const navigator = useNavigator();
  const { batchCase, customerSubscription, subscription } = winesResponse;
  const lines = batchCase?.batchCaseLines ?? [];
  const freeBottles = lines.flatMap(({ free, product }) => (free && product ? product : []));
  const bottles = lines.filter(({ free }) => !free).flatMap(bottlesOf);
  const canSwap = subscription?.subscriptionAttributes?.allowProductSwap === true;
  return (
    <View style={styles.cards}>
      {freeBottles.map((product, index) => (
        <FreeBottle
          key={index}
          product={product}
          isLinkAtEnd={canSwap}
          onSwap={() =>
            customerSubscription && showFreeBottleChoices({ product, customerSubscription })
          }
        />
      ))}
      {freeBottles.length > 0 && <Separator />}
      {bottles.map((product, index) => (
        <ProductCardInThisCase
          key={index}
          product={product}
          {...(canSwap &&
            customerSubscription && {
              onSwap: () => showProductSwaps({ product, customerSubscription }, navigator),
            })}
        />
      ))}
    </View>
  );
}

/** Returns one product per bottle. If the line is itself a case, these are the bottles in that case. */
function bottlesOf(line: BatchCaseLine): Product[] {
  const contents = line.caseContents?.length ? line.caseContents : [line];
  return contents.flatMap(({ product, quantity = 1 }) =>
    product ? Array<Product>(quantity).fill(product) : [],
  );
}

const FreeBottle = ({
  product,
  isLinkAtEnd,
  onSwap,
}: {
  product: Product;
  isLinkAtEnd: boolean;
  onSwap: () => void;
}) => (
  <View>
    <ProductCard
      product={product}
      type={ProductCardType.Swap}
      tappable
      showTapHighlight
      showBasketActions
      showWineStyle
      path="next_case/free_bottle"
      confirmationType={ConfirmationType.snackBar}
      swapAction={
        <View style={isLinkAtEnd ? styles.end : styles.start}>
          <TextLink
            text={sharedTexts.swap}
            label={`${sharedTexts.swap} ${product.name ?? ''}`}
            onTap={onSwap}
          />
        </View>
      }
    />
    <FreeBottleTagOverlay style={styles.tag} />
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: 16 },
  tag: { position: 'absolute', top: 8, left: 8, pointerEvents: 'none' },
  start: { alignSelf: 'flex-start' },
  end: { alignSelf: 'flex-end' },
});
