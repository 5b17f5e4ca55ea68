import { StyleSheet, View } from 'react-native';
import { reservationSheetTexts as texts } from '../../strings/uk/reservation_sheet_texts';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import { brandBlue } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';
import { ReservationStep } from './reservation_step';
import type { ReservationStepProps } from './reservation_step';

/** The first step of a reservation: explains its benefits. */
export function SvoSubscriptionPerksPage({
  caseQuantity,
  ...step
}: ReservationStepProps & {
  /** The number of bottles in each case of a wine club. `undefined` for wines. */
  caseQuantity: string | undefined;
}) {
  const { perks, title } = caseQuantity === undefined ? texts.wine : texts.club;
  return (
    <ReservationStep
      {...step}
      title={fill(title, { name: step.product.familyName ?? '' })}
      path="perks_page"
      confirm={{ label: texts.soundsGreat, eventName: 'tap_svo_sign_up_intention' }}
    >
      {(['preorder', 'delivery', 'bottles'] as const).map((icon) => (
        <Perk
          key={icon}
          icon={icon}
          title={perks[icon].title}
          text={fill(perks[icon].text, { caseSvoQuantity: caseQuantity ?? '' })}
        />
      ))}
    </ReservationStep>
  );
}

const iconSize = 72;
const gap = 24;

function Perk({
  icon,
  title,
  text,
}: {
  icon: 'preorder' | 'delivery' | 'bottles';
  title: string;
  text: string;
}) {
  const isStacked = useHasLargeText();
  return (
    <View style={[styles.perk, isStacked && styles.stack]}>
      <AppIcon name={icon} size={iconSize} color={brandBlue} />
      <View style={!isStacked && styles.texts}>
        <NarrowTextBounds margins={isStacked ? 0 : iconSize + gap}>
          <AppText role="headlineMedium" style={styles.title}>
            {title}
          </AppText>
          <AppText>{text}</AppText>
        </NarrowTextBounds>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  perk: { flexDirection: 'row', alignItems: 'center', gap },
  stack: { flexDirection: 'column', alignItems: 'flex-start', gap: 8 },
  texts: { flex: 1 },
  title: { marginBottom: 4 },
});
