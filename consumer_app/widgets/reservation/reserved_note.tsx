import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { reservationTexts as texts } from '../../strings/uk/reservation_texts';
import { fill, fillCount } from '../../shared/fill';
import { useGoToSubscriptions } from '../navigation/use_go_to_tab';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';
import { useReservation } from './use_reservation';

/** Shows what the customer has reserved, with a link to change it. */
export function ReservedNote({
  product,
  ...terms
}: {
  product: Product;
  /** The number of bottles in each case of a wine club. Defaults to the number in `product`. */
  caseQuantity?: string | undefined;
  frequencyPeriod?: string | undefined;
}) {
  const { quantity } = useReservation(product) ?? {};
  const metadata = product.mobileSubscriptionProducts?.[0]?.subscriptionProductMetadata;
  const {
    caseQuantity = metadata?.bottleQuantity?.toString() ?? '',
    frequencyPeriod = metadata?.frequencyPeriod,
  } = terms;
  const viewSubscriptions = useGoToSubscriptions();
  const frequencyText =
    frequencyPeriod === undefined
      ? ''
      : fill(texts.every, { formattedCaseFrequency: frequencyPeriod });
  const text =
    product.productTypeEnum === ProductType.Case
      ? fill(texts.subscribed, { caseQuantity, every: frequencyText })
      : fillCount(texts.reserved, quantity, { productName: product.familyName ?? '' });
  return (
    <AppText>
      {text}
      <InlineLink words={texts.subscriptions} onPress={viewSubscriptions} />
    </AppText>
  );
}
