import { useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { brandBlue, disabledGrey, iconGrey } from '../shared/app_colors';
import { pageRoute } from '../shared/navigation/page_route';
import {
  HeightAdaptingAnimatedSwitcher,
  useSwitcher,
} from '../widgets/sheet/height_adapting_animated_switcher';
import { SheetScrollView } from '../widgets/sheet/sheet_body';
import { SheetModalAppBar } from '../widgets/sheet/sheet_modal_app_bar';
import { TopSheet } from '../widgets/sheet/top_sheet';
import {
  showVariableModalBottomSheet,
  showVariableModalBottomSheetOrDialog,
} from '../widgets/sheet/variable_height_modal';
import { AnimatedAppBar, useAppBarScroll } from '../widgets/ui_library/animated_app_bar';
import { AppText } from '../widgets/ui_library/app_text';
import { CircularIcon } from '../widgets/ui_library/circular_icon';
import { CustomPageIndicator } from '../widgets/ui_library/custom_page_indicator';
import { CustomRefreshIndicator } from '../widgets/ui_library/custom_refresh_indicator';
import { FreeDeliveryTag } from '../widgets/ui_library/free_delivery_tag';
import { LowStockIndicator } from '../widgets/ui_library/low_stock_indicator';
import { OutOfStockIndicator } from '../widgets/ui_library/out_of_stock_indicator';
import { PageScrollView } from '../widgets/ui_library/page_scroll';
import { PressableSurface } from '../widgets/ui_library/pressable_surface';
import { SoldOutIndicator } from '../widgets/ui_library/sold_out_indicator';
import { SpecialDeliveryTag } from '../widgets/ui_library/special_delivery_tag';

const sheetsRoute = pageRoute('sheets', () => Promise.resolve(SheetsPage));
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const Action = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressableSurface role="button" onPress={onPress} style={styles.action}>
    <AppText style={styles.actionLabel}>{label}</AppText>
  </PressableSurface>
);

const Lines = ({ count }: { count: number }) =>
  [...Array(count).keys()].map((line) => (
    <AppText key={line} style={styles.line}>{`Line ${line + 1}`}</AppText>
  ));

const Panel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

function MenuPanel() {
  const switcher = useSwitcher();
  return (
    <View>
      <SheetModalAppBar title="Menu" backButton closeButton />
      <Panel>
        <Action label="Open the list" onPress={() => switcher?.push(() => <ListPanel />)} />
        <Action
          label="Replace with a question"
          onPress={() => switcher?.pushReplacement(() => <QuestionPanel />)}
        />
      </Panel>
    </View>
  );
}

const ListPanel = () => (
  <View style={styles.shrinking}>
    <SheetModalAppBar title="List" backButton elevated />
    <SheetScrollView>
      <Panel>
        <Lines count={40} />
      </Panel>
    </SheetScrollView>
  </View>
);

function QuestionPanel() {
  const switcher = useSwitcher();
  return (
    <View>
      <SheetModalAppBar title="Are you sure?" backButton />
      <Panel>
        <AppText>This took the place of the menu.</AppText>
        <Action label="Open the menu" onPress={() => switcher?.push(() => <MenuPanel />)} />
        <Action label="Done" onPress={() => switcher?.pop()} />
      </Panel>
    </View>
  );
}

/** Only for development: opens every kind of sheet, and shows the small components. */
export function SheetsPage() {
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
      <AnimatedAppBar scroll={scroll} title="Sheets and bars" showBackButton />
      <CustomRefreshIndicator onRefresh={refresh} displacement={168}>
        <PageScrollView {...scroll.props}>
          <Panel>
            <AppText>{`Answer: ${answer}. Refreshed: ${refreshes}.`}</AppText>
            <Action label="Small sheet" onPress={() => void openSmall()} />
            <Action label="Tall sheet" onPress={() => void openTall()} />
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
            <Pages />
            <Lines count={30} />
          </Panel>
        </PageScrollView>
      </CustomRefreshIndicator>
    </View>
  );
}

const pageWidth = 200;

function Pages() {
  const [{ page, onScroll }] = useState(() => {
    const x = new Animated.Value(0);
    const page = new Animated.Value(0);
    x.addListener(({ value }) => page.setValue(value / pageWidth));
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
      useNativeDriver: false,
    });
    return { page, onScroll };
  });
  return (
    <View style={styles.pages}>
      <ScrollView horizontal pagingEnabled onScroll={onScroll} scrollEventThrottle={1}>
        {['One', 'Two', 'Three', 'Four'].map((label) => (
          <View key={label} style={styles.slide}>
            <AppText>{label}</AppText>
          </View>
        ))}
      </ScrollView>
      <CustomPageIndicator controller={{ page }} count={4} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  shrinking: { flexShrink: 1 },
  panel: { padding: 24, gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  action: { minHeight: 44, justifyContent: 'center' },
  actionLabel: { color: brandBlue },
  line: { paddingVertical: 6 },
  field: { height: 44, borderWidth: 1, borderColor: disabledGrey, paddingHorizontal: 10 },
  pages: { width: pageWidth, gap: 24 },
  slide: { width: pageWidth, height: 80, backgroundColor: disabledGrey, padding: 12 },
});
