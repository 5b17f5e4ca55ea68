import { useState } from 'react';
import { ShelfController } from '../../shared/shelf_controller';

/**
 * The place in a row whose items are loaded. When a refresh has brought another list, the row begins with its
 * first item again: give it the `key`.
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
