/** Returns a number below `size` that looks random, but is always the same for the same text. */
export function seededNumber(text: string, size: number): number {
  let hash = 7;
  for (let index = 0; index < text.length; index += 1) {
    hash = (hash * 31 + text.charCodeAt(index)) % 1_000_003;
  }
  return hash % size;
}

export function seededChoice<T>(text: string, options: readonly T[]): T {
  const chosen = options[seededNumber(text, options.length)];
  if (chosen === undefined) throw new Error(`The list of choices for "${text}" is empty`);
  return chosen;
}

export function capitalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

export function slugOf(name: string): string {
  return name
    .normalize('NFD')
    .replace(/[\u0300-\u036f’']/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}

export function htmlList(points: readonly string[]): string {
  return `<ul>${points.map((point) => `<li>${point}</li>`).join('')}</ul>`;
}

/** Rounds down to a price that ends with .49 or .99. */
export function shopPrice(amount: number): number {
  return Math.max(Math.floor(amount * 2 + 0.02) / 2 - 0.01, 0.99);
}

/** Parses a table from text: one row on each line, with "|" between the cells. */
export function rowsOf(table: string): string[][] {
  return table
    .trim()
    .split('\n')
    .map((row) => row.split('|').map((cell) => cell.trim()));
}
