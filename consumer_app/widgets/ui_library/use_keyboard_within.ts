import { useRef, useState } from 'react';
import type { FocusEvent } from 'react-native';
import { afterFrame } from '../../shared/after_frame';
import { isByKeyboard } from '../../shared/keyboard_focus';

/** Returns `hasKeyboardFocus`, which is true while the keyboard's focus is inside the view with the `focusHandlers`. */
export function useKeyboardWithin() {
  const [hasKeyboardFocus, setHasKeyboardFocus] = useState(false);
  const focusCount = useRef(0);
  return {
    hasKeyboardFocus,
    focusHandlers: {
      onFocus(event: FocusEvent) {
        focusCount.current++;
        setHasKeyboardFocus(isByKeyboard(event));
      },
      onBlur() {
        const countAtBlur = focusCount.current;
        // Wait for a frame: the focus may just be moving to the next control inside the view.
        afterFrame(() => {
          if (countAtBlur === focusCount.current) setHasKeyboardFocus(false);
        });
      },
    },
  };
}
