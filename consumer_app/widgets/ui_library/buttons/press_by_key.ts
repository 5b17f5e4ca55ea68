import { Platform } from 'react-native';
import type { GestureResponderEvent, KeyDownEvent, Role } from 'react-native';

/** The keys that press a control, apart from those that react-native-web handles for every role. */
const keys: Partial<Record<Role, readonly string[]>> = {
  link: ['Enter'],
  checkbox: [' '],
  combobox: [' ', 'ArrowDown', 'ArrowUp'],
  option: [' '],
  radio: [' '],
  switch: [' '],
  tab: [' '],
};

/** Browsers press only their own links and buttons by key. To be spread into any other control. */
export function pressByKey(
  role: Role | undefined,
  onPress: ((event: GestureResponderEvent) => void) | null | undefined,
) {
  const pressing = role && keys[role];
  if (Platform.OS !== 'web' || !pressing || !onPress) return undefined;
  return {
    onKeyDown(event: KeyDownEvent) {
      const { nativeEvent } = event;
      if (!pressing.includes(nativeEvent.key) || (nativeEvent as unknown as KeyboardEvent).repeat)
        return;
      event.preventDefault();
      onPress(event as unknown as GestureResponderEvent);
    },
  };
}
