import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { afterFrame } from '../../shared/after_frame';

/**
 * Returns true if a shelf should be rendered. If the content below is already visible when the shelf has loaded, the
 * shelf appears only after a refresh or while another page is on top. This prevents a layout shift.
 */
export function useDeferredShelf(
  hasContent: boolean,
  isBelowReady: boolean,
  isRefreshed: boolean,
): boolean {
  const isFocused = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // True once the content below is on the screen: one frame after it has loaded. Until then, the shelf can appear
  // without a layout shift.
  const [isBelowShown, setIsBelowShown] = useState(false);
  useEffect(() => afterFrame(() => setIsBelowShown(isBelowReady)), [isBelowReady]);

  const mayAppear = !isBelowShown || !isFocused || isRefreshed;
  // Delay the shelf until `mayAppear`, but hide an empty shelf at once. Only the customer's own actions can empty it,
  // so they expect that the content below moves.
  if (isShown !== hasContent && (!hasContent || mayAppear)) setIsShown(hasContent);
  return isShown;
}
