import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BasketEventFetch } from '../../blocs/events/bloc_basket_event';
import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import { ImageService } from '../../services/image_service';
import { primaryDescription, secondaryDescription } from '../../services/offer_texts';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { useIsTablet, useTheme } from '../../shared/theme_context';
import { freeBottleTexts as texts } from '../../strings/uk/free_bottle_texts';
import { sharedTexts } from '../../strings/uk/shared_texts';
import { basketBlocProvider } from '../../top_level_providers';
import { CoverImage } from '../pictures/cover_image';
import { PromoCtaRow } from '../promos/promo_cta_row';
import { ErrorText } from '../ui_library/messages/error_text';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { FreeBottleTagOverlay } from './free_bottle_tag_overlay';
import { showFreeBottleSwapper } from './show_swapper';
import { useOffer } from './use_offer';

/** Offers a free sample in the carousel of the home tab. */
export function FreeBottlePromo({ offer }: { offer: FreeBottleResponse }) {
  const isTablet = useIsTablet();
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useHorizontalPagePadding();
  const { cart, isSwapping } = useOffer(offer);
  const { chosenProduct } = offer.freeBottle ?? {};
  return (
    <View style={[styles.card, isSwapping && styles.dimmed]}>
      <View style={{ flex: isTablet ? 20 : 11 }}>
        <CoverImage
          url={ImageService.instance().productBackground(chosenProduct?.urlString ?? '')}
          // Keeps the neck of the bottle visible if the picture is cropped.
          alignment="top"
        />
        <FreeBottleTagOverlay style={[styles.tag, { top: top + 16, left: paddingHorizontal }]} />
      </View>
      <View style={[styles.panel, { paddingHorizontal }]}>
        {cart ? <OfferDetails offer={offer} /> : <WaitingForBasket />}
      </View>
    </View>
  );
}

/**
 * Shown instead of the offer until the basket has loaded. Before that, it is unknown whether the sample is already in
 * the basket.
 */
function WaitingForBasket() {
  const bloc = useProvider(basketBlocProvider);
  useBlocState(bloc);
  const retry = new BasketEventFetch({ showFetching: true, skipIfRecent: true });
  return bloc.hasFailed ? <ErrorText onTap={() => bloc.emitEvent(retry)} /> : <FetchingIndicator />;
}

function OfferDetails({ offer }: { offer: FreeBottleResponse }) {
  const isTablet = useIsTablet();
  const theme = useTheme();
  const { add, cart, eventProperties, isSwapping, availability } = useOffer(offer);
  const hasAlternatives = offer.alternatives.length > 0;
  const missingBottles = offer.totalBottlesToCheckout ?? cart?.missingBottles ?? 0;
  const isSwap = availability.isOutOfStock || (availability.isInBasket && hasAlternatives);
  const press = () => {
    if (isSwapping) return;
    if (hasAlternatives) showFreeBottleSwapper(offer);
    else add();
  };
  return (
    <>
      <AutoSizeText
        role={isTablet ? 'displayLarge' : 'displaySmall'}
        isHeading
        maxLines={3}
        style={styles.title}
      >
        {primaryDescription(offer, availability)}
      </AutoSizeText>
      <PromoCtaRow
        secondaryText={secondaryDescription(offer, availability, missingBottles) ?? ''}
        secondaryTextStyle={[theme.text.headlineSmall, { fontSize: isTablet ? 20 : 14 }]}
        buttonText={isSwap ? texts.swapIt : sharedTexts.addToBasket}
        onPressed={press}
        eventName="swap_free_bottle"
        eventProperties={eventProperties}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  dimmed: { opacity: 0.5 },
  tag: { position: 'absolute' },
  // Limits the title's height, so that large text gets a smaller font instead of covering the button below.
  title: { flexShrink: 1, minHeight: 0 },
  panel: { flex: 10, paddingVertical: 16, gap: 8, justifyContent: 'space-between' },
});
