import { useHasLargeText } from '../ui_library/text/text_bounds';

/**
 * Returns a function that joins texts with a separator, and skips missing ones. On phones with a large text size, puts
 * each text on its own line: a line could otherwise end with a separator.
 */
export function useJoinedTexts(
  separator = ' | ',
): (...texts: readonly (string | undefined)[]) => string {
  const isStacked = useHasLargeText();
  return (...texts) => texts.filter(Boolean).join(isStacked ? '\n' : separator);
}
