import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { strings } from '../../services/string_service';
import { reservationTexts as texts } from '../../strings/uk/reservation_texts';
import { fill } from '../../shared/fill';
import { useQuantityChoice } from './use_quantity_choice';
import { ReserveButton } from './reserve_button';

/** Returns how often a wine club sends a case. A frequency that isn't a number is already a readable text. */
function formattedCtaFrequency(frequency: string | undefined): string {
  if (frequency === undefined || !/^\d+$/.test(frequency)) return frequency ?? '';
  return frequency === '1' ? texts.oncePerYear : fill(texts.timesPerYear, { count: frequency });
}

/** The button to reserve a product. For a wine, also lets the customer choose the number of bottles. */
export function SvoReserveSelection({
  product,
  caseFrequency,
  caseQuantity,
  path,
}: {
  product: Product;
  caseFrequency: string | undefined;
  caseQuantity: string | undefined;
  path: string;
}) {
  const { field, quantity } = useQuantityChoice(product);
  const { reserve } = strings.product;
  const isCase = product.productTypeEnum === ProductType.Case;
  const label = isCase ? `${reserve} ${formattedCtaFrequency(caseFrequency)}`.trim() : reserve;
  return (
    <View style={styles.selection}>
      {!isCase && field}
      <ReserveButton {...{ product, quantity, caseQuantity, label, path }} />
    </View>
  );
}

const styles = StyleSheet.create({ selection: { gap: 8 } });
