import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * Returns true if a shelf should be rendered. To prevent a layout shift, a shelf that loads later than the content
 * below it stays hidden. It appears when the customer refreshes the page or opens another page.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isFocused = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // True once the content below the shelf is visible, one frame after it has loaded. From then on, showing the shelf
  // would move this content.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isFocused || isRefreshed;
  // Delay the shelf until `mayAppear`, but hide an empty shelf at once. Only the customer's own actions can empty it,
  // so they expect that the content below moves.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
