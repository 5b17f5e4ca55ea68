import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ShelfController } from '../../shared/shelf_controller';
import { useReducedMotion } from '../ui_library/motion/motion';
import { useKeyboardWithin } from '../ui_library/use_keyboard_within';
import { useScreenReader } from '../ui_library/use_screen_reader';

const interval = 8_000;

/**
 * Shows the next page of a carousel every 8 seconds. Pauses while the carousel is touched, covered or has the keyboard
 * focus, and if a screen reader or reduced motion is on. Pass `onScrollBeginDrag` and `onScrollEndDrag` to the pager,
 * and all other handlers to the view around it.
 */
export function useCarouselTimer(controller: ShelfController, count: number) {
  const isFocused = useIsFocused();
  const isMotionReduced = useReducedMotion();
  const isScreenReaderOn = useScreenReader();
  const [isTouched, setIsTouched] = useState(false);
  const { hasKeyboardFocus, focusHandlers } = useKeyboardWithin();
  const isPaused =
    !isFocused || isMotionReduced || isScreenReaderOn || isTouched || hasKeyboardFocus || count < 2;

  useEffect(() => {
    if (isPaused) return;
    const timer = setInterval(() => {
      controller.animateToPage((Math.round(controller.currentPage) + 1) % count);
    }, interval);
    return () => clearInterval(timer);
  }, [controller, count, isPaused]);

  const startTouch = () => setIsTouched(true);
  const endTouch = () => setIsTouched(false);
  return {
    onTouchStart: startTouch,
    onTouchEnd: endTouch,
    // On Android, a scroll view cancels the touch when it starts to scroll. From then on, the drag handlers below pause
    // the timer.
    onTouchCancel: endTouch,
    onScrollBeginDrag: startTouch,
    onScrollEndDrag: endTouch,
    ...focusHandlers,
  };
}
