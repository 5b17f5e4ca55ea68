import type { ReactNode } from 'react';
import { argb } from '../../../shared/app_colors';
import { TickPoint } from '../../detail_page/tick_point';
import { useTextBounds } from '../text/text_bounds';
import { NumberDisc } from './number_disc';

const size = 12;
const lineHeight = 20;

/** An item of a bulleted list. `bullet` replaces the dot. */
export function BulletPoint({ text, bullet }: { text: string; bullet?: ReactNode }) {
  const { textScale } = useTextBounds();
  return (
    <TickPoint
      text={text}
      bullet={bullet}
      icon="bulletPoint"
      color={argb(0xff000000)}
      size={size}
      // Centres the dot vertically on the first line of the text.
      topPadding={bullet ? 0 : (lineHeight * textScale - size) / 2}
    />
  );
}

/**
 * A numbered bullet for the list of reasons to increase the monthly savings. "Sorvin" is the back end's name for a
 * member.
 */
export const SorvinPaymentBullet = ({ number }: { number: number }) => (
  <NumberDisc number={number} size={30} role="headlineMedium" />
);
