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

const timing = { animation: 'timing', config: { duration: 200 } } as const;

const isInBrowser = Platform.OS === 'web';
const still = { animation: 'timing', config: { duration: 0 } } as const;

// Browsers open pages without movement. A transition of no length puts off what the library does to the covered
// page, which is styled anew with all it holds, until the new one has been painted.
const atOnce: StackNavigationOptions = {
  animation: 'fade',
  transitionSpec: { open: still, close: still },
  cardStyleInterpolator: CardStyleInterpolators.forNoAnimation,
};

const transitions: Record<LivePage['transition'], StackNavigationOptions> = {
  platform: isInBrowser ? atOnce : {},
  none: { animation: 'none' },
  fade: {
    transitionSpec: { open: timing, close: timing },
    cardStyleInterpolator: CardStyleInterpolators.forFadeFromCenter,
  },
};

// In a browser the library gives covered pages another layout. These say the same for both, so nothing changes.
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
  return page.page?.route.isFinal ? { ...options, gestureEnabled: false } : options;
}

/** One stack of pages. They share one screen, which finds its page among the live ones. */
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
        // In a browser a field keeps the focus, to get it back from the dialog that opens above it.
        keyboardHandlingEnabled: !isInBrowser,
      }}
      // A browser takes a detached page's size away, and with it the place of every list.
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
        <PageFocusScope isMain={page.page !== undefined && !page.page.route.holdsPages}>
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
