import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { FirstCaseChoice, SignupChoice } from '../../model/subscription/signup_choice';
import { SubscriptionFrequency } from '../../model/subscription/subscription_frequency';
import { HeapService } from '../../services/heap_service';
import { brandBlue } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { firstCaseTexts as texts } from '../../strings/uk/first_case_texts';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { PriceBreakdown } from '../basket/price_breakdown';
import { PaddedElement } from '../ui_library/page/padded_element';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { TextContainer } from '../ui_library/text/text_container';
import { TextLink } from '../ui_library/text/text_link';
import { CaseLineCard } from './case_line_card';
import { WineCellaroHeader } from './subscription_header';

/** Offers an immediate first case to a customer who is joining: its price and its wines. */
export function FirstCaseOffer({
  choice,
  offer,
  joinButton,
  onDecline,
  onChooseSplit,
}: {
  choice: SignupChoice;
  offer: FirstCaseChoice;
  joinButton: ReactNode;
  onDecline: () => void;
  onChooseSplit: () => void;
}) {
  const firstName = useProvider(customerProvider)?.firstName;
  const owner = firstName ? fill(quizTexts.ownedBy, { firstName }) : quizTexts.yours;
  const { frequency, pricePoint, quantity } = choice;
  const frequencyText = SubscriptionFrequency.getFrequencyText(frequency, {
    lowercase: true,
    oneMonthText: texts.oneMonth,
  });
  const decline = () => {
    HeapService.instance().track('wine_cellaro_reject_first_case');
    onDecline();
  };
  return (
    <>
      <WineCellaroHeader title={texts.matches} subtitle={texts.explore} />
      <PaddedElement style={styles.page}>
        <View style={styles.texts}>
          <AppText role="labelSmall" style={styles.label}>
            {fill(texts.nextCase, { owner }).toUpperCase()}
          </AppText>
          <AppText role="displaySmall" isHeading>
            {texts.welcomeCase}
          </AppText>
          <AppText>
            {fill(texts.chosen, {
              quantity: String(quantity),
              prices: pricePoint.formattedPriceRange,
            })}
          </AppText>
        </View>
        <Separator />
        <PriceBreakdown cart={offer.tempCart} />
        {joinButton}
        <View style={styles.centred}>
          <TextLink
            text={fill(texts.wait, { frequency: frequencyText })}
            style={styles.wait}
            onTap={decline}
          />
        </View>
        <TextContainer texts={[texts.refund]} />
        <Separator />
        <View style={styles.texts}>
          <AppText role="displaySmall" isHeading>
            {fill(texts.perfectCase, { owner })}
          </AppText>
          <AppText>{texts.excited}</AppText>
        </View>
        {offer.firstCase.data?.map((line, index) => (
          <CaseLineCard key={index} line={line} />
        ))}
        <View>
          <Separator spacingMultiplier={0} />
          <ActionListTile
            text={texts.chooseSplit}
            eventName="wine_cellaro_first_case_open_split_sheet"
            onTap={onChooseSplit}
          />
          <Separator spacingMultiplier={0} />
        </View>
      </PaddedElement>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 24 },
  texts: { gap: 8 },
  label: { color: brandBlue, letterSpacing: 1.67 },
  centred: { alignItems: 'center' },
  wait: { fontFamily: fonts.montserratBold, textAlign: 'center' },
});
