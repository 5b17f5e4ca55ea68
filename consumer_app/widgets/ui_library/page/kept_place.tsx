import { useContext, useLayoutEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode, RefObject } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { FarBelow } from '../../navigation/far_below';

type ViewRef = RefObject<ComponentRef<typeof View> | null>;

/**
 * For much that stands on a page and keeps nothing to itself, such as posts and shelves: while the page is far below,
 * there is only an empty place, as high as it was.
 */
export function KeptPlace({
  ref,
  style,
  children,
  ...rest
}: ViewProps & { ref?: ViewRef; children?: ReactNode }) {
  const isFarBelow = useContext(FarBelow);
  const ownRef: ViewRef = useRef(null);
  const view = ref ?? ownRef;
  const [height, setHeight] = useState<number>();
  if (height !== undefined && !isFarBelow) setHeight(undefined);
  useLayoutEffect(() => {
    // What cannot tell its height stays, or all below it would move up.
    if (isFarBelow) setHeight(view.current?.getBoundingClientRect().height || undefined);
  }, [isFarBelow, view]);
  return (
    <View {...rest} ref={view} style={height === undefined ? style : [style, { height }]}>
      {height === undefined && children}
    </View>
  );
}
