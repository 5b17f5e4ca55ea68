import { useState } from 'react';
import { ShelfController } from '../../shared/shelf_controller';

/**
 * Returns a controller for the position in a shelf with a paged list. When a refresh has replaced the list, the shelf
 * starts with its first item again: pass `key` to the shelf for that.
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
