import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ShelfController } from '../../shared/shelf_controller';
import { useReducedMotion } from '../ui_library/motion/motion';
import { useKeyboardWithin } from '../ui_library/use_keyboard_within';
import { useScreenReader } from '../ui_library/use_screen_reader';

const interval = 8_000;

/**
 * Turns the pages from time to time, but never under a finger, while the keyboard is among them, or where
 * nobody looks. The handlers belong to the view around the pages.
 */
export function useCarouselTimer(controller: ShelfController, count: number) {
  const isInFront = useIsFocused();
  const isReduced = useReducedMotion();
  const isReadAloud = useScreenReader();
  const [isTouched, setIsTouched] = useState(false);
  const { isWithin, focusHandlers } = useKeyboardWithin();
  const rests = !isInFront || isReduced || isReadAloud || isTouched || isWithin || count < 2;

  useEffect(() => {
    if (rests) return;
    const timer = setInterval(() => {
      controller.animateToPage((Math.round(controller.currentPage) + 1) % count);
    }, interval);
    return () => clearInterval(timer);
  }, [controller, count, rests]);

  const hold = () => setIsTouched(true);
  const release = () => setIsTouched(false);
  return {
    onTouchStart: hold,
    onTouchEnd: release,
    // A scroll view that takes the finger over cancels the touch; then it reports the rest.
    onTouchCancel: release,
    onScrollBeginDrag: hold,
    onScrollEndDrag: release,
    ...focusHandlers,
  };
}
