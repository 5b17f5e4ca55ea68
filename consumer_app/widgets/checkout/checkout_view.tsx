import { useState } from 'react';
import { View } from 'react-native';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import type { CheckoutUpsellBloc } from '../../blocs/checkout_upsell_bloc';
import { CheckoutEventAddUpsell } from '../../blocs/events/bloc_checkout_event';
import { useBlocState } from '../../shared/bloc_hooks';
import { PriceBreakdown } from '../basket/price_breakdown';
import { Separator } from '../ui_library/rows/separator';
import { TextContainer } from '../ui_library/text/text_container';
import { BillingSection } from './billing_section';
import { DeliverySection } from './delivery_section';
import { PreorderSection } from './preorder_section';
import { UpsellBanner } from './upsell_banner';

/** Shows delivery, payment and prices, for the customer to check before they order. */
export function CheckoutView({
  bloc,
  upsellBloc,
}: {
  bloc: CheckoutBloc;
  upsellBloc: CheckoutUpsellBloc;
}) {
  useBlocState(upsellBloc);
  const { upsell } = upsellBloc;
  const cart = bloc.checkout?.cart;
  const { messages } = bloc;
  const [wasUpsellReady] = useState(upsell !== undefined);
  if (!cart) return null;
  const proposal = upsell && !bloc.hasAddedUpsell && (
    <UpsellBanner
      upsell={upsell}
      onAdd={() => bloc.emitEvent(new CheckoutEventAddUpsell(upsell.product))}
    />
  );
  return (
    <>
      {wasUpsellReady && proposal}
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
      {/* If the proposed product has loaded only after the checkout, show it at the end, to prevent a layout shift. */}
      {!wasUpsellReady && proposal && (
        <>
          <Separator spacingMultiplier={2} />
          {proposal}
        </>
      )}
    </>
  );
}
