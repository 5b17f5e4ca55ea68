import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Announces a text to screen readers on iOS, which ignores `aria-live`. Several texts are queued. */
export function useVoiceOver(words: string | undefined): void {
  useEffect(() => {
    if (Platform.OS !== 'ios' || !words) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
  }, [words]);
}
