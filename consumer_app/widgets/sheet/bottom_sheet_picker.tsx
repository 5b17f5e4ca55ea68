import { brandBlue } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { RadioGroup } from '../ui_library/fields/radio_group';
import { CustomListTile } from '../ui_library/rows/custom_list_tile';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

export interface BottomSheetPickerItem<T> {
  readonly label: string;
  readonly value: T;
}

/** A list from which the customer picks one item. Doesn't close the sheet: `onSelected` must do that. */
export function BottomSheetPicker<T>({
  label,
  items,
  selectedValue,
  isSelected = (item, selected) => item.value === selected,
  eventName,
  onSelected,
}: {
  /** Names the list for screen readers. */
  label: string;
  items: readonly BottomSheetPickerItem<T>[];
  selectedValue: T | undefined;
  isSelected?: (item: BottomSheetPickerItem<T>, selected: T | undefined) => boolean;
  eventName: string;
  onSelected: (value: T) => void;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <RadioGroup label={label} style={{ paddingHorizontal }}>
      {items.map((item) => {
        const isChosen = isSelected(item, selectedValue);
        return (
          <CustomListTile
            key={item.label}
            title={
              <AutoSizeText
                role="headlineMedium"
                // Wrap large text. To fit one line, each item would shrink to a different text size.
                maxLines={2}
                style={{ color: isChosen ? brandBlue : 'black' }}
              >
                {item.label}
              </AutoSizeText>
            }
            isChosen={isChosen}
            eventName={eventName}
            eventProperties={() => ({ selectedValue: item.label })}
            onTap={() => onSelected(item.value)}
          />
        );
      })}
    </RadioGroup>
  );
}
