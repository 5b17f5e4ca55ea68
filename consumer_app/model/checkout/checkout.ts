import { jsonModel, record, sparseList, text } from '../../shared/json_model';
import { Address } from './address';
import { Card } from './card';
import { Cart } from './cart';
import { Instruction } from './instruction';
import { Option } from './option';
import { ThreeDSecureSettings } from './three_d_secure_settings';

/**
 * The options for an order, such as delivery dates and cards. `cart` contains the basket, with the selected addresses,
 * card and delivery option.
 */
export class Checkout extends jsonModel({
  addresses: sparseList(record(() => Address)),
  cards: sparseList(record(() => Card)),
  cart: record(() => Cart),
  checkoutMessages: sparseList(text),
  instructions: sparseList(record(() => Instruction)),
  options: sparseList(record(() => Option)),
  threeDSecureSettings: record(() => ThreeDSecureSettings),
}) {
  get selectedShippingAddress(): Address | undefined {
    return this.addressWith(this.cart?.shippingAddressId);
  }

  get selectedBillingAddress(): Address | undefined {
    return this.addressWith(this.cart?.billingAddressId);
  }

  private addressWith(id: number | undefined): Address | undefined {
    return this.cart && this.addresses?.find((address) => address && address.id === id);
  }
}
