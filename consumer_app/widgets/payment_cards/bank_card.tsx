import { StyleSheet, View } from 'react-native';
import type { AbstractCard } from '../../model/abstract_card';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { fill } from '../../shared/fill';
import { CoverImage } from '../pictures/cover_image';
import { AppText } from '../ui_library/text/app_text';

/** A payment card with its last digits and expiry date. */
export const BankCard = ({ card }: { card: AbstractCard }) => (
  <View style={styles.card}>
    <View style={styles.picture}>
      <CoverImage url={card.cardImagePath} width={49} height={31} fit="contain" />
    </View>
    <View style={styles.details}>
      <AppText>{card.cardType}</AppText>
      <AppText>{fill(texts.hiddenDigits, { digits: card.lastDigits })}</AppText>
      {card.expiryDate && (
        <AppText>{fill(texts.expires, { date: card.formattedExpiryDate })}</AppText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 49 },
  details: { flex: 1, gap: 2 },
});
