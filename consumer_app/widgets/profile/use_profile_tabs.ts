import { useEffect, useRef, useState } from 'react';
import type { ShelfController } from '../../shared/shelf_controller';

const nearly = 0.02;

/** Which of the tabs is in front, and which have been opened so far: only those are made. */
export function useProfileTabs(controller: ShelfController, count: number) {
  const [selected, setSelected] = useState(controller.currentPage);
  const [opened, setOpened] = useState<readonly number[]>([selected]);
  /** Where the tabs move to by themselves. What they pass on the way stays shut. */
  const target = useRef<number>(undefined);

  useEffect(() => {
    const open = (index: number) =>
      setOpened((former) => (former.includes(index) ? former : [...former, index]));
    const id = controller.page.addListener(({ value }) => {
      if (target.current !== undefined) {
        if (Math.abs(value - target.current) < nearly) target.current = undefined;
        return;
      }
      const place = Math.max(0, Math.min(value, count - 1));
      setSelected(Math.round(place));
      // Both sides of what a finger moves can be seen.
      open(Math.floor(place + nearly));
      open(Math.ceil(place - nearly));
    });
    return () => controller.page.removeListener(id);
  }, [controller, count]);

  const select = (index: number) => {
    if (Math.abs(controller.currentPage - index) > nearly) target.current = index;
    setSelected(index);
    setOpened((former) => (former.includes(index) ? former : [...former, index]));
    controller.animateToPage(index);
  };
  const hold = () => {
    target.current = undefined;
  };
  return { selected, opened, select, hold };
}
