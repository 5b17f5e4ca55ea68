import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * True if a shelf may be visible. Prevents a layout shift: once the content below is visible, the shelf only appears
 * after a refresh, or while another page covers this one.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isInFront = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // Updated one frame later. Content that becomes ready together with the shelf isn't on the screen yet, so nothing
  // would shift.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isInFront || isRefreshed;
  // An empty shelf disappears at once, although this moves the content below: only the customer's own actions can empty
  // it.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
