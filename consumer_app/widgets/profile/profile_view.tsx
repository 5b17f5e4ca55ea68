import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { profileBlocProvider } from '../../blocs/profile_bloc';
import { ProfileTab } from '../../blocs/states/bloc_profile_state';
import { accountRoutes } from '../../routes/account_routes';
import { AuthService } from '../../services/auth_service';
import { HeapService } from '../../services/heap_service';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useProvider } from '../../shared/provider_container';
import { ShelfController } from '../../shared/shelf_controller';
import { profileTexts } from '../../strings/uk/profile_texts';
import { usePageAnalytics } from '../navigation/page_analytics';
import { Pager } from '../shelves/pager';
import { inertProps } from '../ui_library/inert_props';
import { HeaderMotion } from '../ui_library/page/floating_header';
import { CommunityTab } from './community/community_tab';
import { MyProfileTab } from './my_profile_tab';
import { MyWinesTab } from './my_wines_tab';
import { ProfileHeader, collapseDistance } from './profile_header';
import { ProfileTabBar } from './profile_tab_bar';
import { MySubscriptionsTab } from '../subscriptions/list/my_subscriptions_tab';
import { useProfileTabs } from './use_profile_tabs';

const tabOrder = Object.values(ProfileTab);
const labels = profileTexts.tabs;

/**
 * Returns the tab with the customer's subscriptions. Live builds still have the older tab, which shows them as rows
 * instead of cards.
 */
const subscriptionsTab = () =>
  AuthService.instance().isLiveBuild ? MyProfileTab : MySubscriptionsTab;

/** The profile of the signed-in customer: a header, and three tabs to swipe between. */
export function ProfileView() {
  const bloc = useProvider(profileBlocProvider);
  const [controller] = useState(() => {
    const { tab = ProfileTab.Community } = bloc.state.latest ?? {};
    return new ShelfController(tabOrder.indexOf(tab));
  });
  const [motion] = useState(() => new HeaderMotion());
  // `motion.show` expands the header whenever the tab changes.
  const { clearTarget, openedTabs, select, selected } = useProfileTabs(
    controller,
    tabOrder.length,
    motion.show,
  );
  const [tabs] = useState(() =>
    [CommunityTab, MyWinesTab, subscriptionsTab()].map((Tab, index) => (
      <Tab
        key={tabOrder[index]}
        topPadding={collapseDistance}
        onScroll={motion.createScrollHandler()}
      />
    )),
  );
  const restartTimer = usePageAnalytics({
    pageName: 'profile',
    pageUrl: labels[selected],
    resetTimersOnInit: false,
    sharesTimer: true,
  });

  const timedTab = useRef(selected);
  const restartTimerOnChange = useEffectEvent(() => {
    if (timedTab.current === selected) return;
    timedTab.current = selected;
    restartTimer();
  });
  useEffect(() => restartTimerOnChange(), [selected]);

  const changeTab = (index: number) => {
    if (index !== selected) {
      HeapService.instance().track('change_profile_tab', {
        properties: () => ({ tab_name: labels[index] }),
      });
    }
    select(index);
  };
  useBlocEffect(bloc, ({ tab }) => tab && changeTab(tabOrder.indexOf(tab)), { replay: true });

  const openSettings = async () => {
    await rootNavigator.push(accountRoutes.settings, {});
    restartTimer();
  };
  return (
    <View style={styles.page}>
      <ProfileHeader motion={motion} onSettings={() => void openSettings()}>
        <ProfileTabBar
          controller={controller}
          labels={labels}
          selected={selected}
          onSelect={changeTab}
        />
      </ProfileHeader>
      <Pager
        controller={controller}
        count={tabOrder.length}
        onTouchStart={clearTarget}
        renderPage={(index) => (
          <View {...inertProps(index !== selected)} style={styles.tab}>
            {openedTabs.includes(index) && tabs[index]}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  tab: { flex: 1 },
});
