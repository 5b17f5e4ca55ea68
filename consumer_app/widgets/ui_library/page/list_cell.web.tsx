import { useLayoutEffect } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';

/**
 * Wraps each row of a list: pass this as the list's `CellRendererComponent`. Makes the Tab key reach the rows in their
 * visible order. Lists reuse their rows, so the order in the document is different.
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
