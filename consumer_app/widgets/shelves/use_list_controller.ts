import { useState } from 'react';
import { ShelfController } from '../../shared/shelf_controller';

/**
 * Returns a `controller` and a `key` to pass to a shelf with a paged list. Both change when the list is refreshed, so
 * that the shelf starts at `initialItem` again.
 */
export function useListController(
  { resetKey }: { readonly resetKey: number },
  initialItem: number,
) {
  const [shelf, setShelf] = useState(() => ({
    resetKey,
    controller: new ShelfController(initialItem),
  }));
  if (shelf.resetKey !== resetKey)
    setShelf({ resetKey, controller: new ShelfController(initialItem) });
  return { controller: shelf.controller, key: shelf.resetKey };
}
