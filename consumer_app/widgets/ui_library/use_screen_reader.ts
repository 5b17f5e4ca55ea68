import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** True if a screen reader is on. Always false in browsers, which don't reveal it: use `useKeyboardWithin` there. */
export function useScreenReader(): boolean {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (Platform.OS === 'web') return;
    AccessibilityInfo.isScreenReaderEnabled().then(setIsOn, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}
