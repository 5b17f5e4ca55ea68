import type { CreditCard } from '../model/cards/credit_card';
import type { VerifyCardResult } from '../model/cards/verify_card_result';
import { pageRoute } from '../shared/navigation/page_route';
import type { Closable } from '../shared/navigation/page_route';

const notAvailable = async () => (await import('../pages/not_available_page')).NotAvailablePage;

/** Answers with what to tell the customer. */
interface AddCardPageProps extends Closable<string> {
  /** A card that is refused can be entered again, in place of closing the page. */
  keepOpenOnFailure?: boolean;
  defaultCard?: CreditCard;
}

interface VerifyCardPageProps extends Closable<VerifyCardResult> {
  creditCardId: number | undefined;
  billingAddressId: number | undefined;
  shippingAddressId?: number;
  shipmentMethodCode?: string;
  cardVerificationAttempts: number;
  defaultCard?: CreditCard;
}

/** The customer's payment cards. None of their pages is there yet. */
export const cardRoutes = {
  addCard: pageRoute<AddCardPageProps>('add_card', notAvailable),
  verifyCard: pageRoute<VerifyCardPageProps>('verify_card', notAvailable),
};
