import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * True if the shelf should be rendered. Prevents a layout shift: once the content below is visible, the shelf only
 * appears after a refresh, or while another page covers this one.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isInFront = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // Becomes true one frame after the content below is ready. If the shelf becomes ready in the same frame, that content
  // isn't on the screen yet, so nothing shifts.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isInFront || isRefreshed;
  // Hide an empty shelf at once, although this moves the content below: only the customer's own actions can empty it.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
