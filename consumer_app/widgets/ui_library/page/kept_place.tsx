import { createContext, useCallback, useContext, useLayoutEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode, RefObject } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { FarBelow } from '../../navigation/far_below';
import { sizeOf } from './size_of';

type ViewRef = RefObject<ComponentRef<typeof View> | null>;

/** Runs for what has to stay, and gives what is to run once it need not stay any more. */
const StayContext = createContext<() => () => void>(() => () => {});

/**
 * For what would not be the same if it were made anew, such as a film that was begun, or a row that was moved: the
 * places around it keep all that they hold.
 */
export function useStayInPlace(stays = true): void {
  const stay = useContext(StayContext);
  useLayoutEffect(() => (stays ? stay() : undefined), [stay, stays]);
}

/**
 * For much that stands on a page and keeps nothing to itself, such as posts and shelves: while the page is far below,
 * there is only an empty place, as high as it was.
 */
export function KeptPlace({
  ref,
  style,
  keepsWidth = false,
  children,
  ...rest
}: ViewProps & {
  ref?: ViewRef;
  /** For an item in a row, which has no other width than that of its content. */
  keepsWidth?: boolean;
  children?: ReactNode;
}) {
  const isFarBelow = useContext(FarBelow);
  const ownRef: ViewRef = useRef(null);
  const view = ref ?? ownRef;
  const [size, setSize] = useState<{ height: number; width?: number }>();
  if (size && !isFarBelow) setSize(undefined);

  const staying = useRef(0);
  const stayAround = useContext(StayContext);
  const stay = useCallback(() => {
    const leave = stayAround();
    staying.current += 1;
    return () => {
      staying.current -= 1;
      leave();
    };
  }, [stayAround]);

  useLayoutEffect(() => {
    if (!isFarBelow || staying.current > 0 || !view.current) return;
    const { width, height } = sizeOf(view.current);
    // What cannot tell its height stays, or all below it would move up.
    if (height > 0) setSize(keepsWidth ? { width, height } : { height });
  }, [isFarBelow, keepsWidth, view]);
  return (
    <View {...rest} ref={view} style={size ? [style, size] : style}>
      {!size && <StayContext value={stay}>{children}</StayContext>}
    </View>
  );
}
