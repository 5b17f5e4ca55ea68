import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ShelfController } from '../../shared/shelf_controller';

const nearly = 0.02;

const adding = (index: number) => (opened: readonly number[]) =>
  opened.includes(index) ? opened : [...opened, index];

/** Returns the selected tab, and all tabs that were opened so far. Render only the opened ones. */
export function useProfileTabs(
  controller: ShelfController,
  count: number,
  /** Called when the customer selects a tab, and repeatedly while the tabs move sideways. */
  onMove: () => void,
) {
  const [selected, setSelected] = useState(controller.currentPage);
  const [opened, setOpened] = useState<readonly number[]>([selected]);
  /**
   * The index of the selected tab, while the tabs are still moving to it. Tabs that only pass by on the way are not
   * opened.
   */
  const target = useRef<number>(undefined);
  const tellMove = useEffectEvent(onMove);

  useEffect(() => {
    const id = controller.page.addListener(({ value }) => {
      if (Math.abs(value - Math.round(value)) > nearly) tellMove();
      if (target.current !== undefined) {
        if (Math.abs(value - target.current) < nearly) target.current = undefined;
        return;
      }
      const place = Math.max(0, Math.min(value, count - 1));
      setSelected(Math.round(place));
      // During a swipe, two tabs are partly visible: open both.
      setOpened(adding(Math.floor(place + nearly)));
      setOpened(adding(Math.ceil(place - nearly)));
    });
    return () => controller.page.removeListener(id);
  }, [controller, count]);

  const select = (index: number) => {
    onMove();
    if (Math.abs(controller.currentPage - index) > nearly) target.current = index;
    setSelected(index);
    setOpened(adding(index));
    controller.animateToPage(index);
  };
  const hold = () => {
    target.current = undefined;
  };
  return { selected, opened, select, hold };
}
