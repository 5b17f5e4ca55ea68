import { useLayoutEffect } from 'react';
import type { ComponentProps } from 'react';
import { KeptPlace } from './kept_place';

/**
 * For a list's `CellRendererComponent`. Lists reuse the rows that have scrolled away, so the document has them
 * in any order. This tells the browser where each one stands now, or the Tab key would leave some out.
 */
export function ListCell({
  index,
  ref,
  ...rest
}: ComponentProps<typeof KeptPlace> & {
  index: number;
  ref: NonNullable<ComponentProps<typeof KeptPlace>['ref']>;
}) {
  useLayoutEffect(() => {
    const cell = ref.current as unknown as HTMLElement;
    cell.style.setProperty('reading-order', String(index));
    cell.parentElement?.style.setProperty('reading-flow', 'source-order');
  }, [index, ref]);
  return <KeptPlace ref={ref} {...rest} />;
}
