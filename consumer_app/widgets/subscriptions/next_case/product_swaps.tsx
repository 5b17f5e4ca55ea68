import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import type { PageNavigator } from '../../../shared/navigation/page_navigator';
import { nextCaseTexts as texts } from '../../../strings/uk/next_case_texts';
import { showDraggableScrollableSheetOrDialog } from '../../sheet/draggable_sheet';
import { SheetScrollView } from '../../sheet/sheet_body';
import { BarSheet } from '../../sheet/bar_sheet';
import { AppText } from '../../ui_library/text/app_text';
import { LazySections } from '../../ui_library/page/lazy_sections';
import { LoadableView } from '../../ui_library/page/loadable_view';
import { Refusal } from '../panels/choice_field';
import { BottlePickerSpinner } from './bottle_picker';
import { ProductCardSwap } from './product_card_swap';
import { openSwaps, useBottleSwaps } from './use_bottle_swaps';
import type { BottleToSwap } from './use_bottle_swaps';

/** Opens a list of the wines that can replace a bottle. */
export function showProductSwaps(
  bottle: Omit<BottleToSwap, 'free'>,
  navigator: PageNavigator,
): void {
  const paidBottle = { ...bottle, free: false };
  openSwaps(paidBottle, () =>
    showDraggableScrollableSheetOrDialog(navigator, (close, isFullyOpen) => (
      <ProductSwaps bottle={paidBottle} isFullyOpen={isFullyOpen} close={() => close()} />
    )),
  );
}

function ProductSwaps({
  bottle,
  isFullyOpen,
  close,
}: {
  bottle: BottleToSwap;
  isFullyOpen: boolean;
  close: () => void;
}) {
  const { hasFailed, options, refusal, reload, swapFor } = useBottleSwaps(bottle, close);
  const paddingHorizontal = useHorizontalPagePadding();
  const [offset] = useState(() => new Animated.Value(0));
  return (
    <BarSheet title={texts.swapBottle} closeButton={isFullyOpen}>
      <View style={{ paddingHorizontal }}>
        <Refusal>{refusal}</Refusal>
      </View>
      <SheetScrollView
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.y)}
        contentContainerStyle={{ paddingHorizontal, paddingTop: 8 }}
      >
        <LoadableView
          data={options}
          hasFailed={hasFailed}
          skeleton={<BottlePickerSpinner />}
          onRetry={reload}
        >
          {(bottles) => (
            <>
              <LazySections offset={offset}>
                {bottles.map((option, index) => (
                  <ProductCardSwap
                    key={index}
                    product={option}
                    onSwap={index === 0 ? undefined : () => swapFor(option)}
                  />
                ))}
              </LazySections>
              {bottles.length === 1 && <AppText style={styles.end}>{texts.noOthers}</AppText>}
            </>
          )}
        </LoadableView>
      </SheetScrollView>
    </BarSheet>
  );
}

const styles = StyleSheet.create({
  end: { paddingVertical: 16 },
});
