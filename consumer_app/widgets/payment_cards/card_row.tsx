import { StyleSheet, View } from 'react-native';
import type { Animated } from 'react-native';
import { MyCardsEventRemove, MyCardsEventSetDefault } from '../../blocs/events/bloc_my_cards_event';
import type { MyCardsBloc } from '../../blocs/my_cards_bloc';
import type { CreditCard } from '../../model/cards/credit_card';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { alertRed, brandBlue, darkGrey, textGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { paymentTexts as texts } from '../../strings/uk/payment_texts';
import { checkoutTexts } from '../../strings/uk/checkout_texts';
import { fill } from '../../shared/fill';
import { CoverImage } from '../pictures/cover_image';
import { confirmRemoval } from '../saved_items/confirm_removal';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { SwipeableRow } from '../ui_library/rows/swipeable_row';
import type { SwipeableRowAction } from '../ui_library/rows/swipeable_row';
import { Chip } from '../ui_library/tags/chip';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';

const pictureSize = { width: 49, height: 31 };
const gap = 16;

/** A payment card with swipe actions: make it the default, verify or remove it. */
export function CardRow({
  bloc,
  card,
  allowRemove,
  scrollOffset,
  onVerify,
}: {
  bloc: MyCardsBloc;
  card: CreditCard;
  allowRemove: boolean;
  scrollOffset: Animated.Value;
  onVerify: () => void;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const isStacked = useHasLargeText();
  const { default: defaultText } = strings.shared;
  const {
    defaultCard,
    expiryDate,
    isExpired,
    needsVerification,
    typeCode = '',
    lastFourDigits,
  } = card;
  const title = isExpired ? fill(texts.expiredCard, { card: typeCode }) : typeCode;
  const expiry = isExpired ? texts.expired : checkoutTexts.expires;
  const details = [
    ...(lastFourDigits ? [fill(texts.ending, { digits: lastFourDigits })] : []),
    ...(expiryDate ? [fill(expiry, { date: card.formattedExpiryDate })] : []),
  ];
  return (
    <SwipeableRow
      scrollOffset={scrollOffset}
      actions={actionsFor(bloc, card, allowRemove, onVerify)}
      opensByTap
      trailing={
        (defaultCard || needsVerification) && (
          <View
            style={
              isStacked
                ? [styles.chipsBelow, { paddingHorizontal }]
                : [styles.chips, { paddingRight: paddingHorizontal }]
            }
          >
            {defaultCard && <Chip label={defaultText} />}
            {needsVerification && (
              <Chip
                label={texts.needsVerifying}
                onPress={trackedTap({ eventName: 'tap_verify_card_chip' }, onVerify)}
              />
            )}
          </View>
        )
      }
    >
      <View style={[styles.card, { paddingHorizontal }]}>
        <CoverImage url={card.cardImagePath} {...pictureSize} fit="contain" />
        <View style={styles.texts}>
          <NarrowTextBounds margins={pictureSize.width + gap}>
            <AppText>{title}</AppText>
            {details.map((line) => (
              <AppText key={line} style={styles.details}>
                {line}
              </AppText>
            ))}
          </NarrowTextBounds>
        </View>
      </View>
    </SwipeableRow>
  );
}

function actionsFor(
  bloc: MyCardsBloc,
  card: CreditCard,
  allowRemove: boolean,
  onVerify: () => void,
): SwipeableRowAction[] {
  const { defaultCard, needsVerification = false } = card;
  const makeDefault = () => {
    const name = needsVerification
      ? 'reroute_set_default_card_to_verify_page'
      : 'set_default_payment_card';
    HeapService.instance().track(name);
    if (needsVerification) onVerify();
    else bloc.emitEvent(new MyCardsEventSetDefault(card));
  };
  const { default: defaultText, remove } = strings.shared;
  return [
    ...(defaultCard ? [] : [{ label: defaultText, color: darkGrey, onPress: makeDefault }]),
    ...(allowRemove
      ? [
          {
            label: remove,
            color: alertRed,
            onPress: () => void removeAfterConfirmation(bloc, card),
          },
        ]
      : []),
    ...(needsVerification
      ? [
          {
            label: texts.verify,
            color: brandBlue,
            onPress: trackedTap({ eventName: 'tap_verify_card_slider' }, onVerify),
          },
        ]
      : []),
  ];
}

async function removeAfterConfirmation(bloc: MyCardsBloc, card: CreditCard): Promise<void> {
  const digits = card.lastFourDigits;
  const lastFour = digits ? fill(texts.lastFour, { digits }) : '';
  const warning = fill(texts.removeWarning, { lastFour });
  const mayRemove =
    card.isLinkedToSubscription || (await confirmRemoval('card', texts.removeQuestion, warning));
  if (!mayRemove) return;
  const options = { checkLinkedSubscriptions: true, fetchAfterRemove: false };
  bloc.emitEvent(new MyCardsEventRemove(card, options));
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap, paddingVertical: 16 },
  texts: { flex: 1, gap: 2 },
  details: { color: textGrey },
  chipsBelow: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 16 },
  chips: { alignItems: 'flex-end', justifyContent: 'center', gap: 8 },
});
