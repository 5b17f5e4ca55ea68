import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageRoute } from '../../shared/navigation/page_route';
import { PageLoader } from './page_loader';

/** For the first page of a tab, which is made soon after the start, long before anybody opens it. */
export function OnceOpened({ route }: { route: PageRoute<object> }) {
  const isOpen = useIsFocused();
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  if (!wasOpened) return <View style={styles.page} />;
  return <PageLoader route={route} props={{}} close={() => {}} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
