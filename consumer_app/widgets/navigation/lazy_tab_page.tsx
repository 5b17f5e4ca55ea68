import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageRoute } from '../../shared/navigation/page_route';
import { PageLoader } from './page_loader';

/**
 * Renders the first page of a tab when the customer opens that tab for the first time. The tab's stack is usually
 * mounted earlier, soon after launch.
 */
export function LazyTabPage({ route }: { route: PageRoute<object> }) {
  const isOpen = useIsFocused();
  const [wasOpened, setWasOpened] = useState(isOpen);
  // Keep the same element, so that the page isn't rendered again whenever its tab is opened or left.
  const [page] = useState(() => <PageLoader route={route} props={{}} close={() => {}} />);
  if (isOpen && !wasOpened) setWasOpened(true);
  return wasOpened ? page : <View style={styles.page} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
