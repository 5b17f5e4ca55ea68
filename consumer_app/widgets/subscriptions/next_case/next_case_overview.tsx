import { StyleSheet, View } from 'react-native';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { AuthService } from '../../../services/auth_service';
import { useProvider } from '../../../shared/provider_container';
import { nextCaseTexts as texts } from '../../../strings/uk/next_case_texts';
import { fill } from '../../../shared/fill';
import { AppText } from '../../ui_library/text/app_text';
import { TextLink } from '../../ui_library/text/text_link';
import { changeDeliveryAndPayment } from '../sheets/change_delivery_and_payment';
import { StyleCounts } from './style_counts';

/**
 * Shows the delivery date, price, address and payment card of the next case, and its number of bottles per wine style.
 * Test builds only show the bottles.
 */
export function NextCaseOverview({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) {
  return (
    <View style={styles.overview}>
      {AuthService.instance().isLiveBuild && <Delivery winesResponse={winesResponse} />}
      <AppText role="titleSmall">{texts.split}</AppText>
      <StyleCounts counts={winesResponse.buildCaseOverview()} />
    </View>
  );
}

function Delivery({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) {
  const bloc = useProvider(subscriptionBlocProvider);
  const { batchCase, batchMembership, customerSubscription } = winesResponse;
  const date = winesResponse.formattedNextOrderDueDate;
  const due = date && fill(texts.due, { date });
  const summary = [due, batchCase?.formattedPrice].filter(Boolean).join(' | ');
  // `undefined` for a postponed case, whose address and card can't be changed here.
  const onChange =
    customerSubscription && batchMembership?.postponeDate === undefined
      ? () => void changeDeliveryAndPayment({ scope: 'nextCase', customerSubscription })
      : undefined;
  return (
    <>
      <View>
        <AppText role="titleSmall" isHeading>
          {texts.heading}
        </AppText>
        {summary !== '' && <AppText>{summary}</AppText>}
      </View>
      <Detail
        name={texts.address}
        value={bloc.getNextCaseShippingAddress(winesResponse)?.singleLine}
        onChange={onChange}
      />
      <Detail
        name={texts.card}
        value={bloc.getNextCasePaymentMethodDescription(winesResponse)}
        onChange={onChange}
      />
    </>
  );
}

const Detail = ({
  name,
  value,
  onChange,
}: {
  name: string;
  value: string | undefined;
  onChange: (() => void) | undefined;
}) =>
  value !== undefined && (
    <View>
      <View style={styles.row}>
        <AppText role="titleSmall">{name}</AppText>
        {onChange && (
          <TextLink
            text={texts.change}
            label={`${texts.change} ${name.toLowerCase()}`}
            style={styles.link}
            onTap={onChange}
          />
        )}
      </View>
      <AppText>{value}</AppText>
    </View>
  );

const styles = StyleSheet.create({
  overview: { gap: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16 },
  link: { fontWeight: '700' },
});
