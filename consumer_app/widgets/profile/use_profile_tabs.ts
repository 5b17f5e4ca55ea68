import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ShelfController } from '../../shared/shelf_controller';

const tolerance = 0.02;

const withTab = (index: number) => (opened: readonly number[]) =>
  opened.includes(index) ? opened : [...opened, index];

/** Returns the selected tab, and all tabs that were opened so far. Render only the opened ones. */
export function useProfileTabs(
  controller: ShelfController,
  count: number,
  /** Called when the customer selects a tab, and repeatedly while the tabs move sideways. */
  onMove: () => void,
) {
  const [selected, setSelected] = useState(controller.currentPage);
  const [openedTabs, setOpenedTabs] = useState<readonly number[]>([selected]);
  /**
   * The index of the selected tab, while the tabs are still moving to it. Tabs that only pass by on the way are not
   * opened.
   */
  const target = useRef<number>(undefined);
  const notifyMove = useEffectEvent(onMove);

  useEffect(() => {
    const id = controller.page.addListener(({ value }) => {
      if (Math.abs(value - Math.round(value)) > tolerance) notifyMove();
      if (target.current !== undefined) {
        if (Math.abs(value - target.current) < tolerance) target.current = undefined;
        return;
      }
      const position = Math.max(0, Math.min(value, count - 1));
      setSelected(Math.round(position));
      // During a swipe, two tabs are partly visible: open both.
      setOpenedTabs(withTab(Math.floor(position + tolerance)));
      setOpenedTabs(withTab(Math.ceil(position - tolerance)));
    });
    return () => controller.page.removeListener(id);
  }, [controller, count]);

  const select = (index: number) => {
    onMove();
    if (Math.abs(controller.currentPage - index) > tolerance) target.current = index;
    setSelected(index);
    setOpenedTabs(withTab(index));
    controller.animateToPage(index);
  };
  const clearTarget = () => {
    target.current = undefined;
  };
  return { selected, openedTabs, select, clearTarget };
}
