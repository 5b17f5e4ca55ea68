import type { Product } from '../seed/item.ts';
import { escapeText } from './svg.ts';

/**
 * Draws products other than bottles and cans, such as a corkscrew, in an area 200 wide and 780 high. Only vouchers and
 * tickets are wider.
 */
export function gift({ label, electronic }: Product): string {
  if (/Glasses/.test(label)) return glass(0, 0.9) + glass(92, 0.9);
  if (/Corkscrew/.test(label)) return corkscrew;
  return electronic ? voucher(label) : '';
}

function glass(x: number, size: number): string {
  return `<g transform="translate(${x - 2} ${770 - 400 * size}) scale(${size})"><path d="M14 0Q0 150 56 176Q112 150 98 0Z" fill="#eaf2f6" stroke="#9fb3be" stroke-width="3"/><path d="M9 70Q8 150 56 172Q104 150 103 70Z" fill="#8d1f3f"/><path d="M56 176V384M16 396Q56 376 96 396" stroke="#9fb3be" stroke-width="7" fill="none" stroke-linecap="round"/><path d="M24 20Q18 90 34 130" stroke="#fff" stroke-width="6" fill="none" opacity=".6" stroke-linecap="round"/></g>`;
}

const corkscrew = `<g fill="none" stroke-linecap="round"><rect x="30" y="420" width="140" height="46" rx="23" fill="#7a4a2b"/><path d="M48 443H152" stroke="#b98457" stroke-width="4"/><path d="M100 466V540" stroke="#8d979e" stroke-width="13"/><path d="M100 540q30 14 0 28t0 28t0 28t0 28t0 28t0 28t4 40" stroke="#aab4ba" stroke-width="10"/></g>`;

function voucher(text: string): string {
  const [title = '', detail = ''] = text.split(/[,:] /);
  const lines = detail.split(/(?<=the) /);
  return `<g transform="rotate(-6 100 620)"><rect x="-60" y="510" width="320" height="200" rx="14" fill="#23375f"/><path d="M-60 560H260" stroke="#d9b976" stroke-width="5"/><g font-family="Georgia, 'Times New Roman', serif" text-anchor="middle" fill="#fff"><text x="100" y="546" font-size="24">Tavir Wines</text><text x="100" y="612" font-size="${lines.length > 1 ? 26 : 34}">${escapeText(title)}</text>${lines.map((line, index) => `<text x="100" y="${652 + index * 26}" font-size="22" fill="#ecd9ad">${escapeText(line)}</text>`).join('')}</g></g>`;
}
