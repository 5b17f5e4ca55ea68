import { useHasLargeText } from '../ui_library/text/text_bounds';

/**
 * Joins the facts that there are. Where texts are large each has a line of its own, or what separates them could
 * stand alone at the end of one.
 */
export function useFacts(separator = ' | '): (...facts: readonly (string | undefined)[]) => string {
  const isStacked = useHasLargeText();
  return (...facts) => facts.filter(Boolean).join(isStacked ? '\n' : separator);
}
