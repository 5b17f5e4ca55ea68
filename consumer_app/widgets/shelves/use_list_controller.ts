import { useState } from 'react';
import { ShelfController } from '../../shared/shelf_controller';

/**
 * Returns a `controller` and a `key` for a shelf with a paged list. Pass both, so that the shelf returns to
 * `initialItem` after a refresh.
 */
export function useListController(
  { resetKey }: { readonly resetKey: number },
  initialItem: number,
) {
  const [row, setRow] = useState(() => ({
    resetKey,
    controller: new ShelfController(initialItem),
  }));
  if (row.resetKey !== resetKey) setRow({ resetKey, controller: new ShelfController(initialItem) });
  return { controller: row.controller, key: row.resetKey };
}
