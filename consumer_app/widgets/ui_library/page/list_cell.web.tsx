import { useLayoutEffect } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';

/**
 * The component around each row of a list, for its `CellRendererComponent`. Sets the order in which the Tab key reaches
 * the rows. Without it, the key would skip rows, because lists reuse rows and so mix up their order in the document.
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
