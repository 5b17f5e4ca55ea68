import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { disabledGrey, iconGrey } from '../shared/app_colors';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { pageRoute } from '../shared/navigation/page_route';
import { BottomSheetPicker } from '../widgets/sheet/bottom_sheet_picker';
import { Action, Lines, Panel } from '../widgets/gallery/sheet_parts';
import { SwipedPages } from '../widgets/gallery/swiped_pages';
import { MenuPanel } from '../widgets/gallery/menu_panel';
import { HeightAdaptingAnimatedSwitcher } from '../widgets/sheet/height_adapting_animated_switcher';
import { showDraggableScrollableSheetOrDialog } from '../widgets/sheet/draggable_sheet';
import { SheetScrollView } from '../widgets/sheet/sheet_body';
import { SheetModalAppBar } from '../widgets/sheet/sheet_modal_app_bar';
import { TopSheet } from '../widgets/sheet/top_sheet';
import {
  showVariableModalBottomSheet,
  showVariableModalBottomSheetOrDialog,
} from '../widgets/sheet/variable_height_modal';
import { useNavigator } from '../widgets/navigation/page_context';
import { AnimatedAppBar, useAppBarScroll } from '../widgets/ui_library/page/animated_app_bar';
import { AppText } from '../widgets/ui_library/text/app_text';
import { CircularIcon } from '../widgets/ui_library/rows/circular_icon';
import { CustomRefreshIndicator } from '../widgets/ui_library/page/custom_refresh_indicator';
import { FreeDeliveryTag } from '../widgets/ui_library/tags/free_delivery_tag';
import {
  LowStockIndicator,
  OutOfStockIndicator,
  SoldOutIndicator,
} from '../widgets/ui_library/tags/stock_indicators';
import { PageScrollView } from '../widgets/ui_library/page/page_scroll';
import { SpecialDeliveryTag } from '../widgets/ui_library/tags/special_delivery_tag';

const sheetsRoute = pageRoute('sheets', () => Promise.resolve(SheetsPage));
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Opens every kind of sheet, and shows small components. Development builds only. */
export function SheetsPage() {
  const navigator = useNavigator();
  const scroll = useAppBarScroll();
  const [answer, setAnswer] = useState('none yet');
  const [refreshes, setRefreshes] = useState(0);
  const [topSheet] = useState(() => new TopSheet());

  const showAnswer = (result: string | undefined) => setAnswer(result ?? 'dismissed');
  const openSmall = async () =>
    showAnswer(
      await showVariableModalBottomSheet<string>((close) => (
        <Panel>
          <AppText>A small panel</AppText>
          <TextInput aria-label="Note" style={styles.field} />
          <Action label="Answer yes" onPress={() => close('yes')} />
        </Panel>
      )),
    );
  const openTall = async () =>
    showAnswer(
      await showVariableModalBottomSheet<string>(() => (
        <Panel>
          <Lines count={60} />
        </Panel>
      )),
    );
  const openDraggable = async (count: number) =>
    showAnswer(
      await showDraggableScrollableSheetOrDialog<string>(navigator, (close, isFullyOpen) => (
        <View style={styles.shrinking}>
          <SheetModalAppBar title={`${count} lines`} closeButton={isFullyOpen} elevated />
          <SheetScrollView>
            <Panel>
              <Lines count={count} />
              <Action label="Answer last" onPress={() => close('last')} />
            </Panel>
          </SheetScrollView>
        </View>
      )),
    );
  const openPicker = async () =>
    showAnswer(
      await showVariableModalBottomSheet<string>((close) => (
        <BottomSheetPicker
          label="Order"
          items={['Newest first', 'Oldest first'].map((value) => ({ label: value, value }))}
          selectedValue={answer}
          eventName="gallery"
          onSelected={close}
        />
      )),
    );
  const openSwitcher = async () =>
    showAnswer(
      await showVariableModalBottomSheetOrDialog<string>(() => (
        <HeightAdaptingAnimatedSwitcher builder={() => <MenuPanel />} />
      )),
    );
  const confirm = () => {
    topSheet.buildBar(
      <View style={styles.row}>
        <AppText>Added to your basket</AppText>
        <Action label="Hide" onPress={() => topSheet.dismissBar()} />
      </View>,
      'Added to your basket',
    );
    topSheet.updateBar();
  };
  const refresh = async () => {
    await pause(1000);
    setRefreshes((count) => count + 1);
  };

  return (
    <View style={styles.page}>
      <AnimatedAppBar scroll={scroll} title="Sheets and bars" />
      <CustomRefreshIndicator onRefresh={refresh} displacement={168}>
        <PageScrollView {...scroll.props}>
          <Panel>
            <AppText>{`Answer: ${answer}. Refreshed: ${refreshes}.`}</AppText>
            <Action label="Small sheet" onPress={() => void openSmall()} />
            <Action label="Tall sheet" onPress={() => void openTall()} />
            <Action label="Short list" onPress={() => void openDraggable(4)} />
            <Action label="Nearly full list" onPress={() => void openDraggable(14)} />
            <Action label="Long list" onPress={() => void openDraggable(60)} />
            <Action label="One choice" onPress={() => void openPicker()} />
            <Action label="Sheet or dialog with pages" onPress={() => void openSwitcher()} />
            <Action label="Top sheet" onPress={confirm} />
            <Action
              label="The same page again"
              onPress={() => void rootNavigator.push(sheetsRoute, {})}
            />
            <View style={styles.row}>
              <FreeDeliveryTag />
              <FreeDeliveryTag large />
              <SpecialDeliveryTag />
              <LowStockIndicator />
              <OutOfStockIndicator />
              <SoldOutIndicator />
            </View>
            <View style={styles.row}>
              <CircularIcon
                icon="minus"
                size={20}
                backgroundColor={disabledGrey}
                iconColor={iconGrey}
              />
              <CircularIcon
                icon="plus"
                size={20}
                backgroundColor={disabledGrey}
                iconColor={iconGrey}
              />
            </View>
            <SwipedPages />
            <Lines count={30} />
          </Panel>
        </PageScrollView>
      </CustomRefreshIndicator>
    </View>
  );
}

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  page: { flex: 1, backgroundColor: 'white' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  field: { height: 44, borderWidth: 1, borderColor: disabledGrey, paddingHorizontal: 10 },
});
