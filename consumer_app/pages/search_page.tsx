import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { searchRoutes } from '../routes/search_routes';
import { PageLoader } from '../widgets/navigation/page_loader';
import { usePage } from '../widgets/navigation/page_state';

/** The first page of the search tab. The tab is made soon after the start, long before anybody opens it. */
export function SearchPage() {
  usePage({ pageName: 'search', resetTimersOnInit: false });
  const isOpen = useIsFocused();
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  if (!wasOpened) return <View style={styles.page} />;
  return <PageLoader route={searchRoutes.content} props={{}} close={() => {}} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
