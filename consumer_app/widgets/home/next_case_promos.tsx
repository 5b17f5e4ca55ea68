import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { NextCase } from '../../model/subscription/next_case';
import { ImageService } from '../../services/image_service';
import type { PictureAlignment } from '../../platform/network_picture';
import { openAboveTabs } from '../../services/links/open_page';
import { argb, brandBlue } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useIsTablet, useTheme } from '../../shared/theme_context';
import { nextCasePromoTexts as texts } from '../../strings/uk/next_case_promo_texts';
import { fill } from '../../shared/fill';
import { CoverImage } from '../pictures/cover_image';
import { PromoButton, PromoCtaRow } from '../promos/promo_cta_row';
import { signupPictures } from '../subscription_signup/signup_pictures';
import { openVellaraHub } from '../subscriptions/open_vellara_hub';
import { Tag } from '../ui_library/tags/tag';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

interface CaseProps {
  nextCase: NextCase;
}

/**
 * Shows that the next case of the Wine Cellaro subscription is ready to view. If the case contains a free bottle, shows
 * that bottle.
 */
export function WineCellaroNextCasePromo({ nextCase }: CaseProps) {
  const isTablet = useIsTablet();
  const theme = useTheme();
  const { freeBottle } = nextCase;
  const { freeBottle: withBottle, ready, swap, tag } = texts.wineCellaro;
  const images = ImageService.instance();
  return (
    <ReadyCase
      tag={tag}
      picture={
        freeBottle
          ? images.productBackground(freeBottle.urlString ?? '')
          : images.contentImage('images/content-images/wine-cellaro/LP-Masthead-Desktop.jpg')
      }
      // Keeps the neck of the bottle visible if the picture is cropped.
      alignment={freeBottle ? 'top' : 'center'}
      panelColor={argb(0xffebe1d6)}
    >
      <Heading>{freeBottle ? fill(withBottle, { bottle: freeBottle.name ?? '' }) : ready}</Heading>
      <PromoCtaRow
        secondaryText={freeBottle ? swap : (dueText(nextCase) ?? '')}
        secondaryTextStyle={[theme.text.headlineSmall, { fontSize: isTablet ? 20 : 14 }]}
        buttonText={texts.viewCase}
        eventName="view_next_wine_cellaro_case"
        eventProperties={() => ({ free_bottle_url: freeBottle?.urlString })}
        onPressed={() => openNextCase(nextCase)}
      />
    </ReadyCase>
  );
}

/**
 * Shows that the next case of the Vellara subscription is ready to view. A second button opens the club's tasting notes
 * and live tastings.
 */
export function VellaraNextCasePromo({ nextCase }: CaseProps) {
  const isTablet = useIsTablet();
  const { peek, ready, tag } = texts.vellara;
  const textStyle = { color: 'white', fontSize: isTablet ? 20 : 14 };
  const due = dueText(nextCase);
  // Tablets show an empty line between the date and the text. Phones have no space for it.
  const gap = isTablet ? '\n\n' : '\n';
  return (
    <ReadyCase
      tag={tag}
      picture={isTablet ? signupPictures.vellaraOnTablet() : signupPictures.vellara()}
      scrim={argb(0x99294361)}
      panelColor={argb(0xff294361)}
    >
      <Heading color="white">{ready}</Heading>
      <View style={styles.words}>
        <AutoSizeText maxLines={5} minFontSize={8} allowFontScaling={isTablet} style={textStyle}>
          {due === undefined ? peek : due + gap + peek}
        </AutoSizeText>
      </View>
      <View style={styles.buttons}>
        <PromoButton
          text={texts.viewCase}
          eventName="view_next_vellara_case"
          onPressed={() => openNextCase(nextCase)}
        />
        <PromoButton
          text={texts.visitHub}
          eventName="view_vellara_hub"
          eventProperties={() => ({ path: 'vellara_next_case_promo' })}
          onPressed={openVellaraHub}
        />
      </View>
    </ReadyCase>
  );
}

const dueText = ({ formattedNextOrderDueDate: date }: NextCase) =>
  date && fill(texts.due, { date });

const openNextCase = ({ customerSubscription }: NextCase) =>
  openAboveTabs('nextSubscriptionCase', {
    customerSubscription,
    subscriptionId: customerSubscription?.id,
  });

const Heading = ({ color, children }: { color?: string; children: string }) => (
  <AutoSizeText
    role={useIsTablet() ? 'displayLarge' : 'displaySmall'}
    isHeading
    maxLines={3}
    style={[styles.heading, color !== undefined && { color }]}
  >
    {children}
  </AutoSizeText>
);

function ReadyCase({
  tag,
  picture,
  alignment = 'center',
  scrim,
  panelColor,
  children,
}: {
  tag: string;
  picture: string;
  alignment?: PictureAlignment;
  scrim?: string;
  panelColor: string;
  children: ReactNode;
}) {
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useHorizontalPagePadding();
  const hasLargeText = useHasLargeText();
  return (
    <View style={styles.card}>
      <View style={hasLargeText ? styles.third : styles.half}>
        <CoverImage url={picture} alignment={alignment} />
        {scrim !== undefined && (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: scrim }]} />
        )}
        <View style={[styles.tag, { top: top + 16, left: paddingHorizontal }]}>
          <Tag
            text={tag}
            backgroundColor={brandBlue}
            textColor="white"
            fontSize={14}
            fontWeight="400"
          />
        </View>
      </View>
      <View style={[styles.half, styles.panel, { paddingHorizontal, backgroundColor: panelColor }]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  half: { flex: 1 },
  // Reduces the height of the picture if the customer's text size is large, to leave more space for the text.
  third: { flex: 0.5 },
  tag: { position: 'absolute' },
  panel: { paddingVertical: 16, gap: 8, justifyContent: 'space-between' },
  words: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: 16 },
  // Limits the heading's height, so that large text gets a smaller font instead of covering the buttons below.
  heading: { flexShrink: 1, minHeight: 0 },
});
