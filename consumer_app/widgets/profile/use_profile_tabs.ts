import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ShelfController } from '../../shared/shelf_controller';

const nearly = 0.02;

const adding = (index: number) => (opened: readonly number[]) =>
  opened.includes(index) ? opened : [...opened, index];

/** Which of the tabs is in front, and which have been opened so far: only those are made. */
export function useProfileTabs(
  controller: ShelfController,
  count: number,
  /** Whenever another one comes into view. */
  onMove: () => void,
) {
  const [selected, setSelected] = useState(controller.currentPage);
  const [opened, setOpened] = useState<readonly number[]>([selected]);
  /** Where the tabs move to by themselves. What they pass on the way stays shut. */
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
      // Both sides of what a finger moves can be seen.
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
