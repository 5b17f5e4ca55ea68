import { useRef, useState } from 'react';
import type { FocusEvent } from 'react-native';
import { afterFrame } from '../../shared/after_frame';
import { isByKeyboard } from '../../shared/keyboard_focus';

/** Whether the keyboard's focus is somewhere in the view that takes the handlers. */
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
        // It may only go on to the next control.
        afterFrame(() => {
          if (stop === stops.current) setIsWithin(false);
        });
      },
    },
  };
}
