import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * True if a shelf may be visible. Prevents a layout shift: if the content below is visible already, a new shelf only
 * appears while another page covers this one, or after a refresh.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isInFront = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // Updated one frame later: content that becomes ready in the same frame hasn't been read yet.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isInFront || isRefreshed;
  // An empty shelf disappears at once: only the customer's own actions can empty it.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
