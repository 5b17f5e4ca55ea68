import { seededChoice, seededNumber } from '../seed/words.ts';
import { mix, svg } from './svg.ts';

const walls = ['#e8d9c3', '#cfdde0', '#d9e0c8', '#ead0cc', '#d8d2e6', '#f0e2b6'] as const;
const wines = ['#8d1f3f', '#d8ab20', '#e86d83', '#552681', '#cf5533', '#a3ae3a'] as const;

/**
 * Draws the picture for a group of customers: three wine glasses that touch. They also fit into a round or a low frame.
 */
export function toast(name: string): string {
  const wall = seededChoice(name, walls);
  const first = seededNumber(`${name} wine`, wines.length);
  const glasses = [-26, 0, 26].map((angle, index) => {
    const wine = wines[(first + index * 2 + (index === 2 ? 1 : 0)) % wines.length]!;
    return `<g transform="translate(${320 + angle * 3.7} ${index === 1 ? 66 : 92}) rotate(${-angle / 1.6})">
<path d="M-50 0Q-64 136 0 158Q64 136 50 0Z" fill="#fff" opacity=".75"/>
<path d="M-55 62Q-54 134 0 154Q54 134 55 62Q0 ${50 + 8 * index} -55 62Z" fill="${wine}"/>
<path d="M0 158V300M-42 306Q0 290 42 306" stroke="#fff" stroke-width="9" fill="none" stroke-linecap="round"/></g>`;
  });
  return svg(
    640,
    400,
    `<rect width="640" height="400" fill="${wall}"/>
<circle cx="320" cy="170" r="250" fill="${mix(wall, '#ffffff', 0.35)}"/>
<path d="M0 350H640V400H0Z" fill="${mix(wall, '#5a3a22', 0.45)}"/>
<g transform="translate(51 34) scale(.84)">${glasses.join('')}
<path d="M320 44V14M268 50L250 26M372 50L390 26" stroke="${mix(wall, '#5a3a22', 0.6)}" stroke-width="7" stroke-linecap="round"/></g>`,
  );
}
