import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Browsers do not say whether one is running; there it brings the keyboard's focus along. */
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
