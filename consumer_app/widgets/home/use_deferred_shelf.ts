import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * Returns true if the shelf should be rendered. Prevents a layout shift: once the content below is visible, the shelf
 * only appears after a refresh, or while another page covers this one.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isInFront = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // True once the content below is on the screen, one frame after it is ready. Until then, the shelf can appear without
  // a layout shift.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isInFront || isRefreshed;
  // Hide an empty shelf at once, although this moves the content below: only the customer's own actions can empty it.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
