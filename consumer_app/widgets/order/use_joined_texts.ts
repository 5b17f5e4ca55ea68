import { useHasLargeText } from '../ui_library/text/text_bounds';

/**
 * Returns a function that joins all known texts with a separator. Large text gets one line for each instead, because
 * the separator could end up alone at the end of a line.
 */
export function useJoinedTexts(
  separator = ' | ',
): (...facts: readonly (string | undefined)[]) => string {
  const isStacked = useHasLargeText();
  return (...facts) => facts.filter(Boolean).join(isStacked ? '\n' : separator);
}
