import { Platform } from 'react-native';
import type { GestureResponderEvent, KeyDownEvent, Role } from 'react-native';

/** The keys that should activate a control of each role, but that react-native-web ignores. */
const keysByRole: Partial<Record<Role, readonly string[]>> = {
  link: ['Enter'],
  checkbox: [' '],
  combobox: [' ', 'ArrowDown', 'ArrowUp'],
  option: [' '],
  radio: [' '],
  switch: [' '],
  tab: [' '],
};

/**
 * In browsers, lets the keyboard press a control that isn't a native link or button. Spread the result into the
 * control's props.
 */
export function pressByKey(
  role: Role | undefined,
  onPress: ((event: GestureResponderEvent) => void) | null | undefined,
) {
  const activationKeys = role && keysByRole[role];
  if (Platform.OS !== 'web' || !activationKeys || !onPress) return undefined;
  return {
    onKeyDown(event: KeyDownEvent) {
      const { nativeEvent } = event;
      if (
        !activationKeys.includes(nativeEvent.key) ||
        (nativeEvent as unknown as KeyboardEvent).repeat
      )
        return;
      event.preventDefault();
      onPress(event as unknown as GestureResponderEvent);
    },
  };
}
