import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { deploymentSettings } from '../../deployment_settings';
import type { CaseSvoUpsellContent } from '../../model/subscription/case_svo_upsell_content';
import { ImageService } from '../../services/image_service';
import { useTheme } from '../../shared/theme_context';
import { orderOfferTexts as texts } from '../../strings/uk/order_offer_texts';
import { fill } from '../../shared/fill';
import { UpsellSignature } from '../subscription_signup/upsell_signature';
import { fillFirstName, useFirstName } from '../subscriptions/panels/named_texts';
import { BulletPoint } from '../ui_library/rows/bullet_point';
import { NumberedListTile } from '../ui_library/rows/numbered_list_tile';
import { AppText } from '../ui_library/text/app_text';
import { OfferPicture } from './offer_page';

/** Invites the customer to join a case club, in the form of a letter. Members regularly get a case. */
export function CaseClubOfferPage({
  content,
  productName = '',
  children,
}: {
  content: CaseSvoUpsellContent;
  /** The name of the product that the customer has ordered. */
  productName?: string | undefined;
  /** The button that accepts the offer. */
  children: ReactNode;
}) {
  const firstName = useFirstName();
  const theme = useTheme();
  const { firstName: buyerFirstName, fullName: buyerFullName } = deploymentSettings.wineBuyer;
  const fillIn = (text: string) =>
    fill(fillFirstName(firstName, text), { productName, buyerFirstName, buyerFullName });
  const { bulletPoints = [], closingText, footnote, numberedPoints = [], signature } = content;
  return (
    <>
      <AppText role="headlineMedium" isTitle>
        {fillIn(content.title)}
      </AppText>
      <OfferPicture url={ImageService.instance().contentImage(content.imageUri)} />
      {content.description.map((paragraph) => (
        <AppText key={paragraph}>{fillIn(paragraph)}</AppText>
      ))}
      {bulletPoints.length > 0 && (
        <View style={styles.points}>
          {bulletPoints.map((point) => (
            <BulletPoint key={point} text={point} />
          ))}
        </View>
      )}
      {numberedPoints.length > 0 && (
        <View style={styles.points}>
          {numberedPoints.map((point, index) => (
            <NumberedListTile
              key={point}
              number={index + 1}
              text={point}
              circleSize={28}
              numberFontSize={14}
              textStyle={theme.text.bodyMedium}
            />
          ))}
        </View>
      )}
      {closingText !== undefined && <AppText>{fillIn(closingText)}</AppText>}
      <AppText>{texts.cheers}</AppText>
      <UpsellSignature name={signature && fillIn(signature)} />
      {children}
      {footnote !== undefined && <AppText style={styles.footnote}>{footnote}</AppText>}
    </>
  );
}

const styles = StyleSheet.create({ points: { gap: 16 }, footnote: { fontSize: 14 } });
