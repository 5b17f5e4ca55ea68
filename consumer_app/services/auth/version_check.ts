/** Compares the first three numbers. A version with fewer than three counts as old. */
export function currentVersionIsOld(minimum: string, current: string): boolean {
  const minimumParts = minimum.split('.');
  const currentParts = current.split('.');
  if (minimumParts.length < 3 || currentParts.length < 3) return true;
  for (const index of [0, 1, 2]) {
    const difference = wholeNumber(currentParts[index]!) - wholeNumber(minimumParts[index]!);
    if (difference !== 0) return difference < 0;
  }
  return false;
}

function wholeNumber(part: string): number {
  if (!/^\d+$/.test(part)) throw new Error(`"${part}" is no version number`);
  return Number(part);
}
