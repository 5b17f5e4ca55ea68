import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useContext, useEffect } from 'react';
import { systemBack } from '../../platform/system_back';
import { keepPage } from '../../shared/navigation/live_pages';
import { PageContext } from './page_context';

/** While it is true, neither the system's back action nor a swipe leaves the page, nor a tap on its tab. */
export function useStay(isStaying: boolean): void {
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  const id = useContext(PageContext)?.page.id ?? '';
  useEffect(() => {
    if (!isStaying) return;
    keepPage(id, true);
    navigation.setOptions({ gestureEnabled: false });
    // What has opened above the page can still be closed.
    const stop = systemBack.listen(() => navigation.isFocused());
    return () => {
      stop();
      keepPage(id, false);
      navigation.setOptions({ gestureEnabled: undefined });
    };
  }, [id, isStaying, navigation]);
}
