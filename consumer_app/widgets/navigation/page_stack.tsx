import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useMemo, useState } from 'react';
import { Platform } from 'react-native';
import { livePage, openPage } from '../../shared/navigation/live_pages';
import type { Close, LivePage } from '../../shared/navigation/live_pages';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import type { PageRoute } from '../../shared/navigation/page_route';
import { ErrorBoundary } from '../ui_library/messages/error_boundary';
import { FailedOverlay, FailedPage } from './failed_page';
import { PageContext } from './page_context';
import { PageLoader } from './page_loader';
import { PageFocusScope } from './page_focus_scope';

const Stack = createStackNavigator<{ page: { id: string } }>();

const fadeTiming = { animation: 'timing', config: { duration: 200 } } as const;

const isInBrowser = Platform.OS === 'web';
const instant = { animation: 'timing', config: { duration: 0 } } as const;

// In browsers, most pages open at once. This needs an animation of 0 ms, since `animation: 'none'` is slower. The
// navigation library would then restyle the covered page before the new page is painted.
const withoutAnimation: StackNavigationOptions = {
  animation: 'fade',
  transitionSpec: { open: instant, close: instant },
  cardStyleInterpolator: CardStyleInterpolators.forNoAnimation,
};

const transitions: Record<LivePage['transition'], StackNavigationOptions> = {
  platform: isInBrowser ? withoutAnimation : {},
  none: { animation: 'none' },
  fade: {
    transitionSpec: { open: fadeTiming, close: fadeTiming },
    cardStyleInterpolator: CardStyleInterpolators.forFadeFromCenter,
  },
};

// The style of every page. In browsers, the navigation library would change some layout styles of a page when another
// page covers it. Set them all here, so that the browser doesn't lay out the page again.
const cardStyle = isInBrowser
  ? ({ flex: 1, minHeight: '100%', overflow: 'hidden' } as const)
  : { flex: 1 };

const overlayOptions: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'none',
  gestureDirection: 'vertical',
  gestureEnabled: false,
};

function optionsOf(id: string): StackNavigationOptions {
  const page = livePage(id);
  if (!page) return transitions.none;
  if (page.overlay) return overlayOptions;
  const options = transitions[page.transition];
  return page.page?.route.disablesBack ? { ...options, gestureEnabled: false } : options;
}

/**
 * A stack of pages. All routes use the same screen component, which finds its page by the id in the route's parameters.
 */
export function PageStack({
  navigator,
  first,
}: {
  navigator: PageNavigator;
  first: PageRoute<object>;
}) {
  const [firstPage] = useState(() =>
    openPage({ name: first.name, transition: 'none', page: { route: first, props: {} } }),
  );
  const [PageScreen] = useState(() => pageScreenOf(navigator));
  return (
    <Stack.Navigator
      screenOptions={{
        headerShown: false,
        cardStyle,
        // On phones, closes the keyboard when a page or dialog opens. In browsers, this would prevent a field from
        // getting the focus back when the dialog closes.
        keyboardHandlingEnabled: !isInBrowser,
      }}
      // Don't detach covered pages in browsers: they would have no size, and their lists would lose the scroll
      // position.
      detachInactiveScreens={!isInBrowser}
    >
      <Stack.Screen
        name="page"
        component={PageScreen}
        initialParams={{ id: firstPage.id }}
        options={({ route }) => optionsOf(route.params.id)}
      />
    </Stack.Navigator>
  );
}

const pageScreenOf = (navigator: PageNavigator) =>
  function PageScreen({ route }: { route: { params: { id: string } } }) {
    const { id } = route.params;
    const [page] = useState(() => livePage(id));
    const context = useMemo(() => page && { page, navigator }, [page]);
    if (!page || !context) return null;
    const close = (result?: unknown) => navigator.close(id, result);
    return (
      <PageContext value={context}>
        <PageFocusScope isMain={page.page !== undefined && !page.page.route.containsPages}>
          <ErrorBoundary
            fallback={(retry) =>
              page.overlay ? (
                <FailedOverlay onRetry={retry} onClose={close} />
              ) : (
                <FailedPage onRetry={retry} />
              )
            }
          >
            <PageContent page={page} close={close} />
          </ErrorBoundary>
        </PageFocusScope>
      </PageContext>
    );
  };

const PageContent = ({ page, close }: { page: LivePage; close: Close }) =>
  page.overlay ? page.overlay(close) : <PageLoader {...page.page!} close={close} />;
