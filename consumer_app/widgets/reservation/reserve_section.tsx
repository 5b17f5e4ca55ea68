import { StyleSheet, View } from 'react-native';
import type { SvoProductDetail } from '../../blocs/svo_product_detail_bloc';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { quantitiesToReserve } from '../../model/subscription/reservable';
import { argb } from '../../shared/app_colors';
import { reservationTexts as texts } from '../../strings/uk/reservation_texts';
import { fill } from '../../shared/fill';
import { AssetInfoList } from '../detail_page/asset_info';
import { Separator } from '../ui_library/rows/separator';
import { FreeDeliveryTag } from '../ui_library/tags/free_delivery_tag';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeLine } from '../ui_library/text/auto_size_line';
import { ReservedNote } from './reserved_note';
import { SvoReserveSelection } from './svo_reserve_selection';
import { useReservation } from './use_reservation';

interface SectionProps {
  product: Product;
  terms: SvoProductDetail;
}

/** Offers to reserve a product at its price. If the customer has already reserved it, shows a note instead. */
export function ReserveSection({ product, terms }: SectionProps) {
  const isReserved = useReservation(product) !== undefined;
  const { caseFrequencyPeriod, caseQuantity, productInfo = [] } = terms;
  const canReserve = quantitiesToReserve(product).length > 0;
  return (
    <View style={styles.section}>
      <Separator />
      {isReserved ? (
        <View style={[styles.box, styles.prompt]}>
          <ReservedNote
            product={product}
            caseQuantity={caseQuantity}
            frequencyPeriod={caseFrequencyPeriod}
          />
        </View>
      ) : (
        <>
          {canReserve && <Offer product={product} terms={terms} />}
          {productInfo.length > 0 && (
            <View>
              <AssetInfoList lines={productInfo} showTick />
            </View>
          )}
        </>
      )}
    </View>
  );
}

function Offer({ product, terms }: SectionProps) {
  const { caseFrequency, caseQuantity, freeDelivery, nextDueDate } = terms;
  const isCase = product.productTypeEnum === ProductType.Case;
  return (
    <>
      {freeDelivery && <FreeDeliveryTag />}
      <AutoSizeLine
        label={isCase ? texts.pricePerCase : texts.pricePerBottle}
        amount={terms.casePriceLabel ?? product.formattedCustomerPrice}
        role="headlineMedium"
      />
      <SvoReserveSelection
        {...{ caseFrequency, caseQuantity, product }}
        path="svo_product_detail_page"
      />
      {nextDueDate !== undefined && (
        <AppText role="titleMedium" style={styles.centred}>
          {fill(texts.nextCase, { date: nextDueDate })}
        </AppText>
      )}
      <View style={[styles.box, styles.prompt]}>
        <AppText role="headlineMedium" style={styles.promptTitle}>
          {texts.nothingToPay}
        </AppText>
        <AppText>{texts.settleUp}</AppText>
      </View>
      <Separator />
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16, paddingTop: 16, paddingBottom: 32 },
  centred: { textAlign: 'center' },
  box: { padding: 16, borderRadius: 3 },
  prompt: { backgroundColor: argb(0x1a0f70e8) },
  promptTitle: { fontSize: 14, marginBottom: 8 },
});
