import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import type { TextRole } from '../../app_theme_data';
import { wineItemTexts as texts } from '../../strings/uk/home_texts';
import { fill } from '../../shared/fill';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ActionRow } from './action_row';
import { WineItemType } from './wine_item_props';
import type { WineItemProps } from './wine_item_props';

/** The texts and buttons beside or below an item's picture. */
export function ItemDetail(item: WineItemProps) {
  const { autoSizeText = true, itemType, match, price, showMatchLabel = true } = item;
  const hasActions = itemType !== WineItemType.None && itemType !== WineItemType.Pick;
  return (
    <View style={styles.column}>
      <TwoLines isFitted={autoSizeText} role="headlineSmall" style={styles.name}>
        {titleOf(item)}
      </TwoLines>
      {item.showPriceLabel && (
        <View style={styles.line}>
          <AppText>
            {showMatchLabel && match !== undefined
              ? fill(texts.priceAndMatch, { price, match })
              : price}
          </AppText>
        </View>
      )}
      {item.showDescription && (
        <View style={styles.line}>
          <TwoLines isFitted={autoSizeText}>{item.description ?? ''}</TwoLines>
        </View>
      )}
      {hasActions && (
        <View style={styles.actions}>
          <ActionRow {...item} />
        </View>
      )}
    </View>
  );
}

function titleOf({ itemType, listPrice, name, showWorth = true }: WineItemProps): string {
  const showsWorth = itemType === WineItemType.Swap && showWorth && listPrice !== undefined;
  return showsWorth ? fill(texts.nameAndWorth, { name, worth: listPrice }) : name;
}

const TwoLines = ({
  isFitted,
  role = 'bodyMedium',
  style,
  children,
}: {
  isFitted: boolean;
  role?: TextRole;
  style?: TextStyle;
  children: string;
}) =>
  isFitted ? (
    <AutoSizeText role={role} maxLines={2} style={style}>
      {children}
    </AutoSizeText>
  ) : (
    <AppText role={role} numberOfLines={2} style={style}>
      {children}
    </AppText>
  );

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'space-between', paddingTop: 16 },
  name: { minHeight: 32, fontSize: 17 },
  line: { minHeight: 32, marginTop: 8 },
  actions: {
    minHeight: 48,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
});
