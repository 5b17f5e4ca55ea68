/** Prepares a text for comparison: lower case, no accents, and a space before every word. */
export function plainText(text: string): string {
  const letters = text.normalize('NFD').replace(/[\u0300-\u036f’']/g, '');
  return ` ${letters
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim()}`;
}

export const wordsOf = (text: string): string[] => plainText(text).split(' ').filter(Boolean);
