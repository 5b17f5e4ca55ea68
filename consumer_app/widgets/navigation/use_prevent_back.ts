import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect } from 'react';
import { systemBack } from '../../platform/system_back';

/** While `isPrevented` is true, neither the system's back action nor a swipe leaves the page. */
export function usePreventBack(isPrevented: boolean): void {
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  useEffect(() => {
    if (!isPrevented) return;
    navigation.setOptions({ gestureEnabled: false });
    // Block "back" only while this page is on top. Pages and sheets above it can still be closed.
    const stop = systemBack.listen(() => navigation.isFocused());
    return () => {
      stop();
      navigation.setOptions({ gestureEnabled: undefined });
    };
  }, [isPrevented, navigation]);
}
