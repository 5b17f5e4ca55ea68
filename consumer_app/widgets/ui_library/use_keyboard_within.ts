import { useRef, useState } from 'react';
import type { FocusEvent } from 'react-native';
import { afterFrame } from '../../shared/after_frame';
import { isByKeyboard } from '../../shared/keyboard_focus';

/** Returns `isWithin`, which is true while the keyboard's focus is inside the view with the `focusHandlers`. */
export function useKeyboardWithin() {
  const [isWithin, setIsWithin] = useState(false);
  const stops = useRef(0);
  return {
    isWithin,
    focusHandlers: {
      onFocus(event: FocusEvent) {
        stops.current++;
        setIsWithin(isByKeyboard(event));
      },
      onBlur() {
        const stop = stops.current;
        // Wait for a frame: the focus may just be moving to the next control inside the view.
        afterFrame(() => {
          if (stop === stops.current) setIsWithin(false);
        });
      },
    },
  };
}
