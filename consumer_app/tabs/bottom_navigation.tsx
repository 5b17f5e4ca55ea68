import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { TabActions } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomNavigationBloc } from '../blocs/bottom_navigation_bloc';
import { BasketEventFetch } from '../blocs/events/bloc_basket_event';
import { BottomNavigationEventReset } from '../blocs/events/bloc_bottom_navigation_event';
import type { TabArguments } from '../blocs/events/bloc_bottom_navigation_event';
import { FreeBottleEventFetch } from '../blocs/events/bloc_free_bottle_event';
import { freeBottleBlocProvider } from '../blocs/free_bottle_bloc';
import { HeapService } from '../services/heap_service';
import { useBlocEffect } from '../shared/bloc_hooks';
import { reportError } from '../shared/error_reporter';
import { navigationRef } from '../shared/navigation/page_navigator';
import { findTabsState } from '../shared/navigation/tab_stack';
import { TabHiddenContext } from '../widgets/navigation/tab_hidden_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useProvider } from '../shared/provider_container';
import { TabHelper, TabItem, tabItems } from '../shared/navigation/tab_helper';
import { TabNavigator, tabNavigators } from './tab_navigator';
import { basketBlocProvider, pageTimerServiceProvider } from '../top_level_providers';
import { NavigationBar } from '../widgets/navigation_bar/navigation_bar';
import { tabTransition } from '../widgets/navigation_bar/tab_transition';
import { usePreloadedTabs } from '../widgets/navigation_bar/use_preloaded_tabs';

const Tabs = createBottomTabNavigator();

/** The five tabs. Once mounted, each stays alive while hidden, with its own stack of pages. */
export function BottomNavigation() {
  const [currentTab, setCurrentTab] = useState(TabItem.home);
  /** The selected tab. A ref, because one navigation can select several tabs before the next render. */
  const selected = useRef(currentTab);
  const wasScanOpened = useRef(false);
  const preloadedTabs = usePreloadedTabs();
  const pageTimer = useProvider(pageTimerServiceProvider);
  const basketBloc = useProvider(basketBlocProvider);
  const freeBottleBloc = useProvider(freeBottleBlocProvider);
  const areAllTabsPreloaded = preloadedTabs.length === tabItems.length;
  useEffect(() => {
    if (!areAllTabsPreloaded) return;
    import('./profile_tab')
      .then(({ fetchNotifications }) => fetchNotifications())
      .catch(reportError);
  }, [areAllTabsPreloaded]);
  // Don't start an analytics timer here: the home tab's page starts its own, and only one can run at a time.
  usePageAnalytics({
    pageName: 'app_root',
    pageRoute: currentTab,
    resetTimersOnInit: false,
    sharesTimer: true,
  });

  const runSelectionTasks = (item: TabItem, tabArguments?: TabArguments) => {
    pageTimer.resetTimer(TabHelper.pageName(item));
    if (item === TabItem.basket) {
      basketBloc.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: true }));
      freeBottleBloc.emitEvent(new FreeBottleEventFetch({ skipIfRecent: true }));
      HeapService.instance().track('view_basket_tab');
    }
    if (item === TabItem.profile) {
      import('./profile_tab')
        .then(({ onProfileTabSelected }) => onProfileTabSelected(tabArguments))
        .catch(reportError);
      HeapService.instance().track('view_profile_tab');
    }
    if (item === TabItem.search) {
      const isCurrent = item === selected.current;
      import('./search_tab')
        .then(({ onSearchTabSelected }) => onSearchTabSelected(isCurrent, tabArguments))
        .catch(reportError);
      if (tabArguments) HeapService.instance().track('view_search_tab');
    }
    // Don't load the code that controls the camera until the scan tab is first selected. Until then, the camera is off.
    wasScanOpened.current ||= item === TabItem.scan;
    if (wasScanOpened.current) {
      import('./scan_tab')
        .then(({ switchScanCamera }) => switchScanCamera(item === TabItem.scan))
        .catch(reportError);
    }
  };

  const select = (item: TabItem, tabArguments?: TabArguments) => {
    Keyboard.dismiss();
    runSelectionTasks(item, tabArguments);
    if (item === selected.current) {
      tabNavigators[item].popToFirst();
      return;
    }
    selected.current = item;
    setCurrentTab(item);
    // Send the action to the navigator that contains the tabs. By default, it would go to the navigator of the visible
    // page, which is another one if that page covers the tabs.
    const target = findTabsState(item, navigationRef.getRootState())?.key;
    navigationRef.dispatch({ ...TabActions.jumpTo(item), target });
    HeapService.instance().track('set_bottom_bar_tab', {
      properties: () => ({ current_tab: item }),
    });
  };

  const bloc = BottomNavigationBloc.instance();
  useBlocEffect(
    bloc,
    ({ paths, tabArguments }) => {
      for (const path of paths ?? []) {
        const item = TabHelper.navigationURLToTabItem(path) ?? TabItem.home;
        // Show the tab's first page: close the pages that are still open on top of it.
        tabNavigators[item].popToFirst();
        select(item, tabArguments);
        bloc.emitEvent(new BottomNavigationEventReset());
      }
    },
    { replay: true },
  );

  return (
    <Tabs.Navigator
      backBehavior="none"
      screenOptions={{ headerShown: false, ...tabTransition }}
      tabBar={() => <NavigationBar currentTab={currentTab} onSelect={select} />}
    >
      {tabItems.map((item) => (
        <Tabs.Screen key={item} name={item} options={{ lazy: !preloadedTabs.includes(item) }}>
          {() => (
            <TabHiddenContext value={item !== currentTab}>
              <TabNavigator item={item} />
            </TabHiddenContext>
          )}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}
