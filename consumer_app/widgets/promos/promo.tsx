import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { TextStyle, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { AppPadding } from '../../shared/app_padding';
import { argb } from '../../shared/app_colors';
import { CoverImage } from '../pictures/cover_image';
import { Tag } from '../ui_library/tags/tag';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { PromoCtaRow } from './promo_cta_row';
import { fontOf, scrimsOf } from './promo_style';
import type { Scrim } from './promo_style';

const defaultTextColour = 0xff383838;
const regularWeight = 3;

export interface PromoProps {
  promo: WebPromoData;
  primaryTextStyle: TextStyle;
  defaultTagColor: string;
  eventName: string;
  onTap: () => void;
  /** The padding around the texts. Defaults to a page's padding, plus space for the status bar. */
  padding?: ViewStyle | undefined;
  /** The texts and the picture to show if the editors haven't set their own. */
  defaults?: PromoDefaults;
  /** Returns more analytics properties, which are added to the promotion's own. */
  eventProperties?: () => EventProperties;
}

export interface PromoDefaults {
  readonly tagText?: string;
  readonly title?: string;
  readonly imageUrl?: string;
  readonly secondaryText?: string;
  readonly actionText?: string;
}

/** A promotion card, designed by the shop's editors. */
export function Promo(props: PromoProps) {
  const { promo, padding, eventName, onTap, defaults = {} } = props;
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const pagePadding = {
    paddingTop: 16 + top,
    paddingHorizontal: AppPadding.horizontalPagePadding(window),
    paddingBottom: AppPadding.pagePadding(window),
  };
  const { buttonVisible, formattedActionText, promoBackgroundColor } = promo;
  const secondaryText = promo.getAttribute('secondaryText', window);
  const secondaryTextStyle = {
    fontSize: promo.getAttribute('secondaryTextFontSize', window) ?? 14,
    color: argb(promo.getAttribute('secondaryTextColor', window) ?? defaultTextColour),
    fontFamily: fontOf(promo.getAttribute('secondaryTextFontFamily', window), regularWeight),
  };

  return (
    <View
      style={[
        styles.card,
        padding && styles.rounded,
        promoBackgroundColor !== undefined && { backgroundColor: argb(promoBackgroundColor) },
      ]}
    >
      <Picture promo={promo} defaults={defaults} />
      {scrimsOf(promo, window).map((scrim) => (
        <ScrimLayer key={scrim.edge} {...scrim} />
      ))}
      <View
        style={[styles.content, { height: promo.containerHeight(window) }, padding ?? pagePadding]}
      >
        <Title {...props} />
        <PromoCtaRow
          secondaryText={secondaryText ?? defaults.secondaryText}
          secondaryTextStyle={secondaryTextStyle}
          buttonText={formattedActionText ?? defaults.actionText}
          buttonVisible={buttonVisible}
          onPressed={onTap}
          eventName={eventName}
          eventProperties={() => ({
            title: promo.formattedTitle,
            description: secondaryText,
            image_url: promo.getAttribute('imageUrl', window),
            content_url: promo.contentUrl,
            action_text: formattedActionText,
            tag_text: promo.formattedTagText,
            ...props.eventProperties?.(),
          })}
        />
      </View>
    </View>
  );
}

function Picture({ promo, defaults }: Pick<PromoProps, 'promo' | 'defaults'>) {
  const window = useWindowDimensions();
  const url = promo.getAttribute('imageUrl', window) ?? defaults?.imageUrl;
  if (!url) return null;
  const position = {
    top: promo.getAttribute('imageTopPadding', window) ?? 0,
    left: promo.getAttribute('imageLeftPadding', window) ?? 0,
  };
  return (
    <View style={[styles.picture, position]}>
      <CoverImage
        url={url}
        fit={promo.boxFit(window)}
        alignment={promo.getAttribute('imageAlignment', window) ?? 'center'}
      />
    </View>
  );
}

const scrimPositions = {
  left: { inset: 0 },
  top: { top: 0, left: 0, right: 0, height: '50%' },
  bottom: { bottom: 0, left: 0, right: 0, height: '50%' },
} as const;

const directions = { left: 'to right', top: 'to bottom', bottom: 'to top' };

const ScrimLayer = ({ edge, colours, scale }: Scrim) => (
  <View
    style={[
      styles.scrim,
      scrimPositions[edge],
      {
        backgroundImage: `linear-gradient(${directions[edge]}, ${colours.join(', ')})`,
        transformOrigin: edge,
        transform: [edge === 'left' ? { scaleX: scale } : { scaleY: scale }],
      },
    ]}
  />
);

function Title({ promo, defaults, defaultTagColor, primaryTextStyle }: PromoProps) {
  const window = useWindowDimensions();
  const { tagColor, tagFontColor = 0xffffffff } = promo;
  const tagText = promo.formattedTagText ?? defaults?.tagText;
  const title = promo.formattedTitle ?? defaults?.title;
  const isBold = (promo.tagFontWeightIndex ?? regularWeight) > regularWeight;
  return (
    <View style={styles.title}>
      {tagText ? (
        <Tag
          text={tagText}
          uppercase
          backgroundColor={tagColor === undefined ? defaultTagColor : argb(tagColor)}
          textColor={argb(tagFontColor)}
          fontFamily={fontOf(promo.tagFontFamily, promo.tagFontWeightIndex ?? regularWeight)}
          fontWeight={isBold ? '700' : '400'}
          fontSize={promo.tagFontSize ?? 13}
          {...(promo.tagLetterSpacing !== undefined && { letterSpacing: promo.tagLetterSpacing })}
        />
      ) : null}
      {title ? (
        <View style={{ width: promo.primaryTextWidth(window) ?? 170, maxWidth: '100%' }}>
          <AutoSizeText role="displayLarge" isHeading maxLines={3} style={primaryTextStyle}>
            {title}
          </AutoSizeText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden' },
  rounded: { borderRadius: 3 },
  picture: { position: 'absolute', right: 0, bottom: 0 },
  scrim: { position: 'absolute', pointerEvents: 'none' },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 16 },
  title: { gap: 16, alignItems: 'flex-start' },
});
