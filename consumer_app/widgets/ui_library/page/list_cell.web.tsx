import { useLayoutEffect } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';

/**
 * In Chromium, makes the Tab key reach the rows of a list in their visible order. In the document, the rows are in
 * another order, because lists reuse them. Pass this as the list's `CellRendererComponent`.
 */
export function ListCell({
  index,
  ref,
  ...rest
}: ViewProps & {
  index: number;
  ref: { current: ComponentRef<typeof View> | null };
  children?: ReactNode;
}) {
  useLayoutEffect(() => {
    const cell = ref.current as unknown as HTMLElement;
    cell.style.setProperty('reading-order', String(index));
    cell.parentElement?.style.setProperty('reading-flow', 'source-order');
  }, [index, ref]);
  return <View ref={ref} {...rest} />;
}
