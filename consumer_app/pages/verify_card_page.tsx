import { useState } from 'react';
import type { CreditCard } from '../model/cards/credit_card';
import type { VerifyCardResult } from '../model/cards/verify_card_result';
import { HttpService } from '../services/http_service';
import { parseBankCheckResult, isBankCheckResult } from '../services/payment/payment_results';
import type { Closable } from '../shared/navigation/page_route';
import { path } from '../shared/url';
import { paymentTexts as texts } from '../strings/uk/payment_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { PaymentFrame } from '../widgets/payment_cards/payment_frame';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';

interface VerifyCardPageProps extends Closable<VerifyCardResult> {
  creditCardId: number | undefined;
  billingAddressId: number | undefined;
  shippingAddressId?: number | undefined;
  shipmentMethodCode?: string | undefined;
  /** The number of previous checks of this card. */
  cardVerificationAttempts: number;
  defaultCard?: CreditCard | undefined;
}

/** Opens the 3-D Secure check, in which the customer's bank verifies a card. */
export function VerifyCardPage({
  creditCardId,
  billingAddressId,
  shippingAddressId,
  shipmentMethodCode,
  cardVerificationAttempts,
  defaultCard,
  close,
}: VerifyCardPageProps) {
  usePageAnalytics({ pageName: 'verify_card' });
  const [url] = useState(() =>
    HttpService.instance().buildUrl(path`threeds/verify`, {
      creditCardId,
      billingAddressId,
      ...(shippingAddressId !== undefined && { shippingAddressId }),
      ...(shipmentMethodCode !== undefined && { shipmentMethodCode }),
    }),
  );
  const finish = (resultUrl: string): boolean => {
    const result = parseBankCheckResult(resultUrl, cardVerificationAttempts, defaultCard);
    if (result) close(result);
    return result !== undefined;
  };
  return (
    <ScrollPage title="">
      <PaymentFrame url={url} label={texts.bankCheck} isEnd={isBankCheckResult} onEnd={finish} />
    </ScrollPage>
  );
}
