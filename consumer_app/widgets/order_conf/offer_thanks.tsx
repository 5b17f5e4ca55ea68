import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SignupAttempts } from '../../blocs/subscription/signup_attempts';
import { FormatService } from '../../services/format_service';
import { offerThanks as texts } from '../../strings/uk/order_offer_texts';
import { fill } from '../../shared/fill';
import type { AcceptedOffer } from '../order_offers/accepted_offer';
import { SubscriptionConfTable } from '../subscription_signup/subscription_conf_table';
import { fillFirstName, useFirstName } from '../subscriptions/panels/named_texts';
import { BulletPoint } from '../ui_library/rows/bullet_point';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';
import { SupportLinks } from '../ui_library/text/support_links';

/** Thanks the customer for accepting an offer after their order. */
export function OfferThanks({
  accepted,
  onSubscriptions,
}: {
  accepted: AcceptedOffer;
  /** Opens the customer's subscriptions. */
  onSubscriptions: () => void;
}) {
  useEffect(() => void SignupAttempts.instance().markConfirmationRead(), []);
  switch (accepted.type) {
    case 'svo':
      return (
        <Block title={texts.svo}>
          {texts.svoPoints.map((point) => (
            <BulletPoint key={point} text={fill(point, { productName: accepted.productName })} />
          ))}
          <SupportLinks text={texts.svoPostscript} path="order_conf_page/svo_sign_up" />
        </Block>
      );
    case 'club':
      return (
        <Block title={texts.club}>
          {accepted.content.confirmationPoints?.map((point) => (
            <BulletPoint key={point} text={point} />
          ))}
          <AppText>{texts.clubPostscript}</AppText>
        </Block>
      );
    case 'wineCellaro': {
      const [before, subscriptions, after] = texts.cellaroPostscript;
      return (
        <Block title={texts.wineCellaro}>
          <SubscriptionConfTable {...accepted} />
          <AppText>
            {before}
            <InlineLink words={subscriptions} onPress={onSubscriptions} />
            {after}
          </AppText>
        </Block>
      );
    }
    case 'payment': {
      const currencyFormatter = FormatService.instance().noDecimalCurrencyFormatter;
      const newAmount = currencyFormatter.format(accepted.newMonthlyPayment);
      return (
        <Block title={texts.payment}>
          <AppText>{fill(texts.newPayment, { newAmount })}</AppText>
        </Block>
      );
    }
  }
}

function Block({ title, children }: { title: string; children: ReactNode }) {
  const firstName = useFirstName();
  return (
    <View style={styles.block}>
      <AppText role="displaySmall" isTitle>
        {fillFirstName(firstName, title)}
      </AppText>
      {children}
      <Separator />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 16 } });
