import { Fragment } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { orderConfTexts as texts } from '../../strings/uk/order_conf_texts';
import { PreorderTag } from '../checkout/preorder_section';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

/** A label with its value. Hidden if there is no value. */
type Row = readonly [label: string, value: string | undefined];

/** The order number and the prices. */
export function OrderNumbers({ response }: { response: OrderPlacedResponse }) {
  const { order, reservation, reservationId } = response;
  return (
    <Rows
      rows={[
        [texts.orderNumber, order?.id === undefined ? undefined : `#${order.id}`],
        [texts.reservationNumber, reservationId === undefined ? undefined : `#${reservationId}`],
        [texts.totalPrice, order?.formattedTotalPrice],
        [
          reservation ? texts.amountToBeCharged : texts.amountCharged,
          response.formattedAmountCharged,
        ],
      ]}
    />
  );
}

/** The addresses, the delivery date and the payment card. */
export function OrderDetails({ response }: { response: OrderPlacedResponse }) {
  const { creditCard, hasOnlyPreorderItems, hasPreorderItems, order, preorderShippingAddress } =
    response;
  return (
    <>
      {hasPreorderItems && preorderShippingAddress && (
        <Section title={texts.preorderDetails} tag={<PreorderTag />}>
          <Rows rows={[[texts.deliveryAddress, preorderShippingAddress]]} />
        </Section>
      )}
      {order && !hasOnlyPreorderItems && (
        <Section title={texts.deliveryDetails}>
          <Rows
            rows={[
              [texts.deliveryDate, order.formattedTargetDeliveryDate],
              [texts.deliveryAddress, order.fullShippingAddress],
              [texts.ifNotIn, order.deliveryInstructionText],
            ]}
          />
        </Section>
      )}
      <Section title={texts.billingDetails}>
        <Rows
          rows={[
            [texts.paymentMethod, creditCard],
            [texts.billingAddress, order?.fullBillingAddress],
          ]}
        />
      </Section>
    </>
  );
}

const Section = ({
  title,
  tag,
  children,
}: {
  title: string;
  tag?: ReactNode;
  children: ReactNode;
}) => (
  <View style={styles.section}>
    <Separator />
    {tag}
    <AppText role="headlineMedium" isHeading>
      {title}
    </AppText>
    {children}
  </View>
);

const Rows = ({ rows }: { rows: readonly Row[] }) => (
  <View style={styles.rows}>
    {rows.map(([label, value]) => (
      <Fragment key={label}>
        {value && (
          <View>
            <AppText style={{ fontFamily: fonts.robotoBold }}>{label}</AppText>
            <AppText>{value}</AppText>
          </View>
        )}
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({ section: { gap: 16 }, rows: { gap: 16 } });
