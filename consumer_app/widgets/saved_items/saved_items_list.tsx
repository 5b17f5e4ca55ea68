import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaddedElement } from '../ui_library/page/padded_element';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { TextOrView } from '../ui_library/text/text_or_view';

/** A list of saved items, such as payment cards, below a button to add a new one. */
export function SavedItemsList<T extends { readonly id?: number | undefined }>({
  items,
  newItem,
  emptyMessage,
  renderRow,
}: {
  items: readonly T[];
  newItem: { readonly label: string; readonly onTap: () => void };
  /** Shown if nothing is saved. */
  emptyMessage: { readonly title: string; readonly text: string };
  /** Renders an item. `allowRemove` is false if this is the only item. */
  renderRow: (item: T, allowRemove: boolean) => ReactNode;
}) {
  return (
    <>
      <Separator spacingMultiplier={0} />
      <PaddedElement>
        <ActionListTile
          richText={<TextOrView role="labelLarge">{newItem.label}</TextOrView>}
          eventName={undefined}
          onTap={newItem.onTap}
        />
      </PaddedElement>
      <Separator spacingMultiplier={0} />
      {items.length === 0 && (
        <PaddedElement style={styles.emptyMessage}>
          <AppText role="headlineMedium" isHeading style={styles.centred}>
            {emptyMessage.title}
          </AppText>
          <AppText style={styles.centred}>{emptyMessage.text}</AppText>
        </PaddedElement>
      )}
      {items.map((item) => (
        <View key={item.id}>
          {renderRow(item, items.length > 1)}
          <Separator spacingMultiplier={0} />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  emptyMessage: { gap: 8, paddingVertical: 32 },
  centred: { textAlign: 'center' },
});
