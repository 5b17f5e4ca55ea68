import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** For the words of an `aria-live` view, which iPhones ignore. Several of them are read one after the other. */
export function useVoiceOver(words: string | undefined): void {
  useEffect(() => {
    if (Platform.OS !== 'ios' || !words) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
  }, [words]);
}
