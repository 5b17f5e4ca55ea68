import { escapeText, svg } from './svg.ts';

/** Draws a small payment card with its type, such as "VISA". */
export function paymentCard(type: string): string {
  const size = Math.min(14, 130 / type.length);
  return svg(
    120,
    76,
    `<rect x="1" y="1" width="118" height="74" rx="8" fill="#f3f5f9" stroke="#c5ccd8"/>
<rect x="12" y="16" width="20" height="15" rx="3" fill="#d8b76a"/>
<text x="60" y="60" font-family="Montserrat, Helvetica, Arial, sans-serif" font-size="${size}" font-weight="700" text-anchor="middle" fill="#33415c">${escapeText(type.toUpperCase())}</text>`,
  );
}
