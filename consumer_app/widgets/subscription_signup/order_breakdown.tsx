import { StyleSheet, View } from 'react-native';
import { moneyText, unknownAmount } from '../../model/checkout/money_text';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { CaseContent } from '../../model/product/case';
import { brandBlue, textGrey } from '../../shared/app_colors';
import { orderBreakdownTexts as texts } from '../../strings/uk/signup_texts';
import { fill } from '../../shared/fill';
import { PriceBreakdown } from '../basket/price_breakdown';
import { Separator } from '../ui_library/rows/separator';
import { Tag } from '../ui_library/tags/tag';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { NarrowTextBounds, useHasLargeText, useTextBounds } from '../ui_library/text/text_bounds';

/** True if there is no space for prices beside a name: with large text, or on a small phone. */
function useIsStacked(): boolean {
  const { width } = useTextBounds();
  return useHasLargeText() || width < 336;
}

/** The wines of a first case and their prices. Free bottles are at the top. */
export function OrderBreakdown({
  items,
  cart,
}: {
  items: readonly CaseContent[];
  cart: WineCellaroCart;
}) {
  const isFree = ({ promotionalPrice }: CaseContent) => promotionalPrice === 0;
  // The wine, or else the cart, that says whether this case has members' prices. Some wines don't say it, but it is the
  // same for all wines of a case.
  const pricesSource = items.find((item) => item.sorvinPrices !== undefined) ?? cart;
  const paidItems = items.filter((item) => !isFree(item));
  return (
    <View>
      {items.filter(isFree).map((item, index) => (
        <FreeItem key={index} item={item} />
      ))}
      {paidItems.length > 0 && (
        <>
          <PaidItems items={paidItems} isMember={pricesSource.sorvinPrices ?? false} />
          <View style={styles.prices}>
            <PriceBreakdown cart={cart} isOrderTotal />
          </View>
        </>
      )}
    </View>
  );
}

function FreeItem({ item: { product } }: { item: CaseContent }) {
  const { name = '', listPrice } = product ?? {};
  const price = moneyText(listPrice);
  return (
    <>
      <View style={styles.free}>
        <AppText role="titleSmall" style={styles.name}>
          {price === undefined ? name : fill(texts.worth, { name, price })}
        </AppText>
        <Tag
          text={texts.free}
          textColor="white"
          backgroundColor={brandBlue}
          fontSize={14}
          fontWeight="700"
          uppercase
        />
      </View>
      <Separator />
    </>
  );
}

function PaidItems({ items, isMember }: { items: readonly CaseContent[]; isMember: boolean }) {
  const hasColumns = !useIsStacked();
  return (
    <>
      {hasColumns && (
        <Columns cells={[texts.items, texts.price, texts.quantity, texts.total]} isHeader />
      )}
      {items.map(({ product, quantity }, index) => {
        const price = (isMember ? product?.sorvinPrice : product?.customerPrice) ?? unknownAmount;
        const count =
          quantity === undefined ? '' : fill(texts.times, { quantity: String(quantity) });
        const total = price * (quantity ?? unknownAmount);
        return (
          <View key={index}>
            {(hasColumns || index > 0) && <Separator />}
            <Columns cells={[product?.name ?? '', moneyText(price), count, moneyText(total)]} />
          </View>
        );
      })}
    </>
  );
}

const columnShares = [6, 3, 2, 3];
const totalShare = columnShares.reduce((a, b) => a + b);

function Columns({
  cells,
  isHeader = false,
}: {
  cells: (string | undefined)[];
  isHeader?: boolean;
}) {
  const [name = '', ...figures] = cells;
  const isStacked = useIsStacked();
  const headerStyle = isHeader && styles.header;
  return (
    <View style={!isStacked && styles.row}>
      <NarrowTextBounds share={isStacked ? 1 : columnShares[0]! / totalShare}>
        <AppText style={[!isStacked && { flex: columnShares[0] }, headerStyle]}>{name}</AppText>
      </NarrowTextBounds>
      <View style={[styles.row, !isStacked && { flex: totalShare - columnShares[0]! }]}>
        {figures.map((figure, index) => (
          <View key={index} style={{ flex: columnShares[index + 1] }}>
            <AutoSizeText role="bodyMedium" style={[headerStyle, styles[alignments[index]!]]}>
              {figure}
            </AutoSizeText>
          </View>
        ))}
      </View>
    </View>
  );
}

const alignments = ['start', 'middle', 'end'] as const;

const styles = StyleSheet.create({
  free: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1 },
  header: { fontSize: 12, letterSpacing: 1.67, color: textGrey },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  start: { textAlign: 'left' },
  middle: { textAlign: 'center' },
  end: { textAlign: 'right' },
  prices: { marginTop: 24 },
});
