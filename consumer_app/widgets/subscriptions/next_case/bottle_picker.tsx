import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Product } from '../../../model/product/product';
import { LayoutService } from '../../../services/layout_service';
import { alertRed } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { ShelfController, useCurrentPage } from '../../../shared/shelf_controller';
import { nextCaseTexts as texts } from '../../../strings/uk/next_case_texts';
import { sharedTexts } from '../../../strings/uk/shared_texts';
import { Shelf } from '../../shelves/shelf';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { FetchingIndicator } from '../../ui_library/progress/fetching_indicator';
import { AppText } from '../../ui_library/text/app_text';
import { useHasLargeText } from '../../ui_library/text/text_bounds';
import { Refusal } from '../panels/choice_field';
import { WineItem } from '../../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../../wine_item/wine_item_props';

interface PickerProps {
  title: string;
  /** The bottle to replace, which can be among the options. */
  product: Product;
  options: readonly Product[];
  itemType: WineItemType.Pick | WineItemType.Swap;
  /** The analytics event of the button that chooses the visible bottle. */
  eventName: string;
  canSkip?: boolean;
  /** The reason why the latest choice was refused. */
  refusal?: string | undefined;
  onChosen: (product: Product) => void;
}

/** Bottles that the customer swipes through, with a button to choose the visible one. */
export function BottlePicker({ title, itemType, refusal, ...choice }: PickerProps) {
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  const paddingHorizontal = useHorizontalPagePadding();
  const [controller] = useState(() => new ShelfController());
  const isPick = itemType === WineItemType.Pick;
  const hasOthers = choice.options.some(({ id }) => id !== choice.product.id);
  const itemProps = { itemType, coverHeight, showDescription: false };
  return (
    <View style={styles.picker}>
      <AppText role="headlineMedium" isTitle style={{ paddingHorizontal }}>
        {title}
      </AppText>
      <Shelf
        isPicker
        controller={controller}
        items={choice.options.map((product, index) => (
          <WineItem
            key={index}
            {...fromProduct(product, {
              ...itemProps,
              path: 'next_case_picker',
              showPriceLabel: isPick,
              navigateOnTap: isPick,
              showWorth: false,
            })}
          />
        ))}
        placeholder={<WineItem {...placeholder({ ...itemProps, showPriceLabel: true })} />}
      />
      <View style={{ paddingHorizontal }}>
        {!hasOthers && <AppText>{texts.noOthers}</AppText>}
        <Refusal>{refusal}</Refusal>
      </View>
      {choice.options.length > 0 && <Controls {...choice} controller={controller} />}
    </View>
  );
}

function Controls({
  controller,
  canSkip = false,
  eventName,
  onChosen,
  options,
  product,
}: Omit<PickerProps, 'itemType' | 'refusal' | 'title'> & { controller: ShelfController }) {
  const marginHorizontal = useHorizontalPagePadding();
  const isStacked = useHasLargeText();
  const page = useCurrentPage(controller, options.length);
  const visibleBottle = options[page]!;
  const half = !isStacked && styles.half;
  const isLast = page === options.length - 1;
  return (
    <View style={[styles.controls, isStacked && styles.stack, { marginHorizontal }]}>
      {canSkip && (
        <View style={half}>
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.smallMedium}
            color={alertRed}
            eventName="next_case_picker_skip"
            onPressed={() => !isLast && controller.animateToPage(page + 1)}
          >
            {texts.skip}
          </CustomButton>
        </View>
      )}
      <View style={half}>
        <CustomButton
          type={ButtonType.primary}
          size={ButtonSize.smallMedium}
          eventName={eventName}
          eventProperties={() => ({
            old_bottle: product.name,
            old_bottle_id: String(product.id),
            new_bottle: visibleBottle.name,
            new_bottle_id: String(visibleBottle.id),
          })}
          onPressed={() => onChosen(visibleBottle)}
        >
          {visibleBottle.id === product.id ? texts.stick : sharedTexts.swap}
        </CustomButton>
      </View>
    </View>
  );
}

/** A spinner to show while the bottles are loading. Its height prevents the sheet from collapsing. */
export const BottlePickerSpinner = () => <FetchingIndicator height={200} />;

const styles = StyleSheet.create({
  picker: { gap: 16, paddingTop: 16, paddingBottom: 24 },
  controls: { flexDirection: 'row', gap: 16 },
  stack: { flexDirection: 'column', gap: 8 },
  half: { flex: 1 },
});
