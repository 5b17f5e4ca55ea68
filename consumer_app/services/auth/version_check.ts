/**
 * True if the current version is below the minimum. Also true if either version has fewer than three numbers, such as
 * "1.2".
 */
export function currentVersionIsOld(minimum: string, current: string): boolean {
  const versions = [minimum, current].map((version) => version.split('.'));
  if (versions.some((parts) => parts.length < 3)) return true;
  const [minimumParts = [], currentParts = []] = versions.map((parts) =>
    parts.slice(0, 3).map(wholeNumber),
  );
  const difference = currentParts
    .map((part, index) => part - minimumParts[index]!)
    .find((part) => part !== 0);
  return difference !== undefined && difference < 0;
}

function wholeNumber(part: string): number {
  if (!/^\d+$/.test(part)) throw new Error(`"${part}" is no version number`);
  return Number(part);
}
