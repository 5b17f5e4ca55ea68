import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { useIsTablet, useTheme } from '../../shared/theme_context';
import { profileTexts } from '../../strings/uk/profile_texts';
import { customerProvider } from '../../top_level_providers';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import type { HeaderMotion } from '../ui_library/page/floating_header';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { AccountBalanceHeader } from './account_balance';
import { CircularProfileThumbnail } from './circular_profile_thumbnail';
import { tabBarHeight } from './profile_tab_bar';

const expandedHeight = 145;
const toolbarHeight = 56;

/** How far the header collapses while a tab scrolls. */
export const collapseDistance = expandedHeight - toolbarHeight - tabBarHeight;

/**
 * The customer's name and photo above the tabs of their profile. Collapses to a narrow bar while a tab scrolls down.
 */
export function ProfileHeader({
  motion,
  onSettings,
  children,
}: {
  motion: HeaderMotion;
  onSettings: () => void;
  /** The tab bar. */
  children: ReactNode;
}) {
  const { top } = useSafeAreaInsets();
  const { colors } = useTheme();
  const isTablet = useIsTablet();
  const paddingHorizontal = useHorizontalPagePadding();
  const customer = useProvider(customerProvider);
  const [[headerOffset, contentOffset]] = useState(() => [
    Animated.multiply(motion.animatedHiddenHeight, -1),
    // While the header slides up out of the screen, the name and photo move down half as far. This keeps them in the
    // middle of the part that is still visible.
    Animated.multiply(motion.animatedHiddenHeight, 0.5),
  ]);
  useEffect(() => {
    motion.setHeight(collapseDistance);
    return () => motion.stop();
  }, [motion]);

  return (
    <View style={[styles.space, { height: top + expandedHeight - collapseDistance }]}>
      <LightStatusBar />
      <Animated.View
        style={{
          height: top + expandedHeight,
          paddingTop: top,
          backgroundColor: colors.primary,
          transform: [{ translateY: headerOffset }],
        }}
      >
        <Animated.View
          style={[styles.person, { paddingHorizontal, transform: [{ translateY: contentOffset }] }]}
        >
          {customer?.urlString !== undefined && (
            <>
              <CircularProfileThumbnail />
              <View style={styles.texts}>
                <AutoSizeText
                  role="headlineMedium"
                  isTitle
                  allowFontScaling={false}
                  style={styles.name}
                >
                  {customer.fullName}
                </AutoSizeText>
                <AccountBalanceHeader />
              </View>
            </>
          )}
          <PressableSurface
            role="button"
            aria-label={profileTexts.settings}
            onPress={onSettings}
            style={styles.settings}
          >
            <AppIcon name="settings" size={22} color="white" />
          </PressableSurface>
        </Animated.View>
        <View style={[styles.tabs, isTablet && styles.tabletTabs]}>{children}</View>
      </Animated.View>
    </View>
  );
}

/** A separate component, so that opening another page doesn't render the whole header again. */
const LightStatusBar = () => useIsFocused() && <StatusBar barStyle="light-content" />;

const styles = StyleSheet.create({
  space: { zIndex: 1 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, paddingTop: 4, gap: 4 },
  name: { color: 'white' },
  settings: {
    width: 44,
    height: 44,
    marginLeft: 'auto',
    // Aligns the icon with the page's padding. Its touch area extends into the padding.
    marginRight: -11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tabs: { backgroundColor: 'white' },
  tabletTabs: { paddingHorizontal: 48 },
});
