import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { systemBack } from '../../platform/system_back';
import { livePage, pageIdOf, resolveClosedPages } from '../../shared/navigation/live_pages';
import { navigationRef, rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageRoute } from '../../shared/navigation/page_route';
import { PageStack } from './page_stack';
import { DoubleTapGuard } from './double_tap_guard';

function isBackDisabled(): boolean {
  const topRoute = navigationRef.getCurrentRoute();
  return (topRoute && livePage(pageIdOf(topRoute))?.page?.route.disablesBack) ?? false;
}

/**
 * Closes the top sheet or page, unless `disablesBack` is set for that page. Returns false if there is nothing to close:
 * the system then leaves the app.
 */
function goBack(): boolean {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack && !isBackDisabled()) navigationRef.goBack();
  return canGoBack;
}

// White, because this background is visible while one page replaces another.
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'white' } };

export function AppNavigation({ first }: { first: PageRoute<object> }) {
  useEffect(() => systemBack.listen(goBack), []);
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={() => resolveClosedPages(navigationRef.getRootState())}
      onStateChange={resolveClosedPages}
    >
      <DoubleTapGuard>
        <PageStack navigator={rootNavigator} first={first} />
      </DoubleTapGuard>
    </NavigationContainer>
  );
}
