import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb, disabledGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { TabHelper, TabItem, tabItems } from '../../shared/navigation/tab_helper';
import { customerProvider } from '../../top_level_providers';
import { allowNextTap } from '../navigation/double_tap_guard';
import { useSnackBarInset } from '../ui_library/messages/snack_bar_inset';
import { BasketBadge } from './basket_badge';
import { NavigationBarItem } from './navigation_bar_item';

export function NavigationBar({
  currentTab,
  onSelect,
}: {
  currentTab: TabItem;
  onSelect: (item: TabItem) => void;
}) {
  const { bottom } = useSafeAreaInsets();
  const firstName = useProvider(customerProvider)?.firstName;
  return (
    <View role="navigation" onLayout={useSnackBarInset()}>
      <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
        {tabItems.map((item) => (
          <NavigationBarItem
            key={item}
            title={TabHelper.description(item, firstName)}
            icon={item === currentTab ? TabHelper.activeIcon(item) : TabHelper.inactiveIcon(item)}
            isCurrent={item === currentTab}
            badge={item === TabItem.basket && <BasketBadge />}
            onPress={() => {
              allowNextTap();
              // A tap on the current tab returns to its first page. Ignore such a tap on the scan tab, which has only
              // one page.
              if (item !== TabItem.scan || item !== currentTab) onSelect(item);
            }}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: disabledGrey,
    backgroundColor: argb(0xffffffff),
  },
});
