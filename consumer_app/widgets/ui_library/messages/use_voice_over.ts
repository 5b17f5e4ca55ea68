import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Announces the text of an `aria-live` view on iOS, which ignores that property. Several texts are queued. */
export function useVoiceOver(words: string | undefined): void {
  useEffect(() => {
    if (Platform.OS !== 'ios' || !words) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
  }, [words]);
}
