import { StyleSheet, View } from 'react-native';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { CaseContent } from '../../model/product/case';
import { FormatService } from '../../services/format_service';
import { brandBlue, textGrey } from '../../shared/app_colors';
import { orderBreakdownTexts as texts } from '../../strings/uk/signup_texts';
import { fill } from '../../strings_config';
import { PriceBreakdown } from '../basket/price_breakdown';
import { Separator } from '../ui_library/rows/separator';
import { Tag } from '../ui_library/tags/tag';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { NarrowTextRoom, useHasLargeText, useTextRoom } from '../ui_library/text/text_room';

const money = (amount = 0) => FormatService.instance().currencyFormatter.format(amount);

/** A small phone has no room for the figures beside the name either. */
function useIsStacked(): boolean {
  const { width } = useTextRoom();
  return useHasLargeText() || width < 336;
}

/** What is in a first case, and what it costs. What comes free stands at the top. */
export function OrderBreakdown({
  items,
  cart,
}: {
  items: readonly CaseContent[];
  cart: WineCellaroCart;
}) {
  const isFree = ({ promotionalPrice }: CaseContent) => promotionalPrice === 0;
  const paid = items.filter((item) => !isFree(item));
  return (
    <View>
      {items.filter(isFree).map((item, index) => (
        <FreeItem key={index} item={item} />
      ))}
      {paid.length > 0 && (
        <>
          <PaidItems items={paid} isMember={items[0]?.sorvinPrices ?? false} />
          <View style={styles.prices}>
            <PriceBreakdown cart={cart} isOrderTotal />
          </View>
        </>
      )}
    </View>
  );
}

const FreeItem = ({ item: { product } }: { item: CaseContent }) => (
  <>
    <View style={styles.free}>
      <AppText role="titleSmall" style={styles.name}>
        {fill(texts.worth, { name: product?.name ?? '', price: money(product?.listPrice) })}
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

function PaidItems({ items, isMember }: { items: readonly CaseContent[]; isMember: boolean }) {
  const hasColumns = !useIsStacked();
  return (
    <>
      {hasColumns && (
        <Columns cells={[texts.items, texts.price, texts.quantity, texts.total]} isHeader />
      )}
      {items.map(({ product, quantity = 0 }, index) => {
        const price = (isMember ? product?.sorvinPrice : product?.customerPrice) ?? 0;
        const count = fill(texts.times, { quantity: String(quantity) });
        return (
          <View key={index}>
            {(hasColumns || index > 0) && <Separator />}
            <Columns cells={[product?.name ?? '', money(price), count, money(price * quantity)]} />
          </View>
        );
      })}
    </>
  );
}

const shares = [6, 3, 2, 3];
const sum = shares.reduce((a, b) => a + b);

function Columns({ cells, isHeader = false }: { cells: string[]; isHeader?: boolean }) {
  const [name = '', ...figures] = cells;
  const isStacked = useIsStacked();
  const look = isHeader && styles.header;
  return (
    <View style={!isStacked && styles.row}>
      <NarrowTextRoom share={isStacked ? 1 : shares[0]! / sum}>
        <AppText style={[!isStacked && { flex: shares[0] }, look]}>{name}</AppText>
      </NarrowTextRoom>
      <View style={[styles.row, !isStacked && { flex: sum - shares[0]! }]}>
        {figures.map((figure, index) => (
          <View key={index} style={{ flex: shares[index + 1] }}>
            <AutoSizeText role="bodyMedium" style={[look, styles[places[index]!]]}>
              {figure}
            </AutoSizeText>
          </View>
        ))}
      </View>
    </View>
  );
}

const places = ['start', 'middle', 'end'] as const;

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
