import type { ReactNode } from 'react';
import { argb } from '../../../shared/app_colors';
import { TickPoint } from '../../detail_page/tick_point';
import { NumberDisc } from './number_disc';

/** One point of a plain list. A `bullet` of its own takes the place of the dot. */
export const BulletPoint = ({ text, bullet }: { text: string; bullet?: ReactNode }) => (
  <TickPoint
    text={text}
    bullet={bullet}
    assetName="images/bullet_point.svg"
    color={argb(0xff000000)}
    size={12}
    topPadding={bullet ? 0 : 4}
  />
);

/** Numbers a list of reasons. */
export const SorvinPaymentBullet = ({ number }: { number: number }) => (
  <NumberDisc number={number} size={30} role="headlineMedium" />
);
