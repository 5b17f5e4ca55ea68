import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { FocusEvent } from 'react-native';
import { afterFrame } from '../../shared/after_frame';

const isByKeyboard = ({ target }: FocusEvent): boolean =>
  Platform.OS !== 'web' || (target as unknown as HTMLElement).matches(':focus-visible');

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
