import { seededChoice } from '../seed/words.ts';
import { escapeText, mix, svg } from './svg.ts';

const colours = ['#7a4b5c', '#4d6b7a', '#6b7a4d', '#a0683f', '#5b5687', '#3f7a6d'] as const;

/** Draws a customer's initials on a coloured background, or an outline of a person if there is no name. */
export function portrait(name: string): string {
  const colour = seededChoice(name, colours);
  const words = name.split(' ').filter((word) => word !== '' && word !== 'null');
  const initials = [words[0], words.length > 1 ? words.at(-1) : undefined]
    .map((word) => Array.from(word ?? '')[0] ?? '')
    .join('')
    .toUpperCase();
  return svg(
    400,
    400,
    `<defs><linearGradient id="tone" x2="1" y2="1"><stop stop-color="${mix(colour, '#ffffff', 0.25)}"/><stop offset="1" stop-color="${colour}"/></linearGradient></defs>
<rect width="400" height="400" fill="url(#tone)"/>
${
  initials === ''
    ? '<g fill="#fff"><circle cx="200" cy="155" r="62"/><path d="M80 330a120 90 0 0 1 240 0z"/></g>'
    : `<text x="200" y="255" font-family="Montserrat, Helvetica, Arial, sans-serif" font-size="150" font-weight="600" text-anchor="middle" fill="#fff">${escapeText(initials)}</text>`
}`,
  );
}
