import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageRoute } from '../../shared/navigation/page_route';
import { PageLoader } from './page_loader';

/** For the first page of a tab, which is made soon after the start, long before anybody opens it. */
export function LazyTabPage({ route }: { route: PageRoute<object> }) {
  const isOpen = useIsFocused();
  const [wasOpened, setWasOpened] = useState(isOpen);
  // The same element, so that the page is not rendered again whenever another one opens.
  const [page] = useState(() => <PageLoader route={route} props={{}} close={() => {}} />);
  if (isOpen && !wasOpened) setWasOpened(true);
  return wasOpened ? page : <View style={styles.page} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
