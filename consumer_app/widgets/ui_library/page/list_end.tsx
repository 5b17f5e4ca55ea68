import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListSource } from '../../../blocs/pieces/paged_list';
import { ErrorText } from '../messages/error_text';
import { FetchingIndicator } from '../progress/fetching_indicator';

interface ListEndProps {
  list: Pick<ListSource<unknown>, 'items' | 'hasFailed'>;
  /** Asks for the next page, or again for the one that failed. */
  onLoad: () => void;
}

/**
 * The last row of a list that loads on. It asks for the next page as it comes near the screen, and once more
 * after each page that has come. A failure is tried again by a tap, or by scrolling to the row anew.
 */
export function ListEnd({ list: { items, hasFailed }, onLoad }: ListEndProps) {
  // A failed page brings no other items, so that it is not asked for again without end.
  useEffect(() => onLoad(), [items]); // oxlint-disable-line react/exhaustive-deps
  if (hasFailed) return <ErrorText onTap={onLoad} />;
  return (
    <View style={styles.end}>
      <FetchingIndicator />
    </View>
  );
}

const styles = StyleSheet.create({ end: { padding: 16 } });
