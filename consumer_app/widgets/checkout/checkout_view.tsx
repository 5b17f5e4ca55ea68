import { View } from 'react-native';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { PriceBreakdown } from '../basket/price_breakdown';
import { Separator } from '../ui_library/rows/separator';
import { TextContainer } from '../ui_library/text/text_container';
import { BillingSection } from './billing_section';
import { DeliverySection } from './delivery_section';
import { PreorderSection } from './preorder_section';

/** Everything that the customer checks before they pay. */
export function CheckoutView({ bloc }: { bloc: CheckoutBloc }) {
  const cart = bloc.checkout?.cart;
  const { messages } = bloc;
  if (!cart) return null;
  return (
    <>
      {messages.length > 0 && (
        <View style={{ marginVertical: 24 }}>
          <TextContainer texts={messages} />
        </View>
      )}
      {cart.hasPreorderItems && <PreorderSection bloc={bloc} />}
      {!cart.hasOnlyPreorderItems && <DeliverySection bloc={bloc} />}
      <BillingSection bloc={bloc} />
      <Separator spacingMultiplier={2} />
      <PriceBreakdown cart={cart} />
    </>
  );
}
