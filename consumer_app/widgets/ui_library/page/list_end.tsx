import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListSource } from '../../../blocs/pieces/paged_list';
import { ErrorText } from '../messages/error_text';
import { FetchingIndicator } from '../progress/fetching_indicator';

interface ListEndProps {
  list: Pick<ListSource<unknown>, 'items' | 'hasFailed'>;
  /** Loads the next page, or retries the one that failed. */
  onLoad: () => void;
}

/**
 * The last row of a list that loads page by page. Loads the next page when this row comes near the screen, and further
 * pages as long as it stays there. If a page fails, the customer can retry by a tap.
 */
export function ListEnd({ list: { items, hasFailed }, onLoad }: ListEndProps) {
  // Load again only when `items` changes. A failed page doesn't change it, so a failure isn't retried in an endless
  // loop.
  useEffect(() => onLoad(), [items]); // oxlint-disable-line react/exhaustive-deps
  if (hasFailed) return <ErrorText onTap={onLoad} />;
  return (
    <View style={styles.end}>
      <FetchingIndicator />
    </View>
  );
}

const styles = StyleSheet.create({ end: { padding: 16 } });
