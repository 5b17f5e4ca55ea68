import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * Whether a shelf above others may be shown now. One that comes when the customer already reads what lies below
 * would push it away from under their finger: it waits until they come back to the page, or refresh it.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isInFront = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // What becomes ready in the same frame has not been read yet.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isInFront || isRefreshed;
  // Only the customer's own answer empties the shelf.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
