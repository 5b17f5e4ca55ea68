/** The same whole number below `size` for the same text, so that the shop never changes. */
export function pick(text: string, size: number): number {
  let hash = 7;
  for (let at = 0; at < text.length; at += 1) {
    hash = (hash * 31 + text.charCodeAt(at)) % 1_000_003;
  }
  return hash % size;
}

export function choose<T>(text: string, from: readonly T[]): T {
  const chosen = from[pick(text, from.length)];
  if (chosen === undefined) throw new Error(`There is nothing to choose from for ${text}`);
  return chosen;
}

export function capital(text: string): string {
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

export function listOf(points: readonly string[]): string {
  return `<ul>${points.map((point) => `<li>${point}</li>`).join('')}</ul>`;
}

/** The nearest price at or below `amount` that a shop would print. */
export function shopPrice(amount: number): number {
  return Math.max(Math.floor(amount * 2 + 0.02) / 2 - 0.01, 0.99);
}

/** The cells of a table written as text, one row a line, with "|" between the cells. */
export function rowsOf(table: string): string[][] {
  return table
    .trim()
    .split('\n')
    .map((row) => row.split('|').map((cell) => cell.trim()));
}
