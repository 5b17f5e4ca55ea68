// Most launches open the first tab. Import its code here, so that it is in the first file that browsers load.
import './pages/home_page';
import './shell';
import { useCallback, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View, useWindowDimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { loadFonts } from './load_fonts';
import { AppThemeData } from './app_theme_data';
import { DeviceBloc } from './blocs/device_bloc';
import { observeLifecycle } from './observe_lifecycle';
import { crashReporter } from './platform/crash_reporter';
import { firebaseApp } from './platform/firebase_app';
import { operatingSystem } from './platform/operating_system';
import { screen } from './platform/screen';
import { offerQuickActions } from './offer_quick_actions';
import { OneWindow } from './one_window';
import { DecisionPage } from './pages/decision_page';
import { coreRoutes } from './routes/core_routes';
import { tabRoutes } from './routes/tab_routes';
import { DeviceService } from './services/device_service';
import { DeviceType } from './shared/device_type';
import { HeapService } from './services/heap_service';
import { RatingPromptService } from './services/rating_prompt_service';
import { brandBlue } from './shared/app_colors';
import { useBlocState } from './shared/bloc_hooks';
import { installErrorHandler, reportError } from './shared/error_reporter';
import { AppNavigation } from './widgets/navigation/app_navigation';
import { GestureRoot } from './widgets/navigation/gesture_root';
import { pageRoute } from './shared/navigation/page_route';
import { useContainer } from './shared/provider_container';
import { endLifetime } from './shared/singletons';
import { ThemeContext } from './shared/theme_context';
import { startServices } from './start_services';
import { TabItem } from './shared/navigation/tab_helper';
import { appConfigProvider } from './top_level_providers';
import { TopSheetHost } from './widgets/sheet/top_sheet_host';
import { ErrorBoundary } from './widgets/ui_library/messages/error_boundary';
import { ErrorText } from './widgets/ui_library/messages/error_text';
import { SnackBarHost } from './widgets/ui_library/messages/snack_bar_host';
import { PageTextBounds } from './widgets/ui_library/text/text_bounds';

const decisionRoute = pageRoute('decision', async () => DecisionPage);

async function initialise(): Promise<void> {
  // Load the fonts. In browsers, don't wait for them: texts use the system's font if ours load slowly.
  const fontsAreReady = loadFonts();
  await Promise.all([
    ...[decisionRoute, coreRoutes.shell, tabRoutes[TabItem.home]].map((route) => route.load()),
    firebaseApp.initialise(),
    operatingSystem.name !== 'web' && fontsAreReady,
  ]);
}

export const ConsumerApp = () => (
  <OneWindow>
    <StartingApp />
  </OneWindow>
);

function StartingApp() {
  const container = useContainer();
  const [phase, setPhase] = useState<'initialising' | 'failed' | 'running'>('initialising');

  const start = useCallback(
    () =>
      initialise().then(
        () => setPhase('running'),
        (error: unknown) => {
          crashReporter.recordError(error);
          setPhase('failed');
        },
      ),
    [],
  );

  useEffect(() => {
    const { isDevelopmentBuild } = container.read(appConfigProvider);
    startServices(container);
    installErrorHandler((error) => {
      if (isDevelopmentBuild) console.error(error);
      else HeapService.instance().trackFrameworkError(error);
      crashReporter.recordError(error);
    });
    const stopActions = offerQuickActions();
    const stopLifecycle = observeLifecycle();
    RatingPromptService.instance().countLaunch().catch(reportError);
    void start();
    return () => {
      stopActions();
      stopLifecycle();
      // On Android, JavaScript can continue to run after the root view was closed. Dispose the singletons with the
      // lifetime `app`, so that the next root view starts with new ones.
      endLifetime('app');
    };
  }, [container, start]);

  if (phase === 'initialising') return <View style={[styles.page, styles.initialising]} />;
  if (phase === 'failed') return <FailedApp onRetry={() => void start()} />;
  return (
    <ErrorBoundary fallback={(retry) => <FailedApp onRetry={retry} />}>
      <RunningApp />
    </ErrorBoundary>
  );
}

const FailedApp = ({ onRetry }: { onRetry: () => void }) => (
  <View style={[styles.page, styles.failed]}>
    <ErrorText onTap={onRetry} />
  </View>
);

function RunningApp() {
  const window = useWindowDimensions();
  const { state } = useBlocState(DeviceBloc.instance());
  const deviceType = state?.deviceType;
  // Choose the theme by the window's current size. The device type from `DeviceBloc` only decides the allowed
  // orientations.
  const [theme, setTheme] = useState(() => themeOf(window));
  const nextTheme = themeOf(window);
  if (nextTheme.deviceType !== theme.deviceType) setTheme(nextTheme);

  useEffect(() => {
    if (deviceType === undefined) return;
    void screen.setOrientations(DeviceService.instance().getPreferredOrientations(deviceType));
  }, [deviceType]);

  return (
    <GestureRoot style={styles.page}>
      <SafeAreaProvider>
        <ThemeContext value={theme}>
          <StatusBar barStyle="dark-content" />
          <PageTextBounds>
            <AppNavigation first={decisionRoute} />
            <SnackBarHost />
            <TopSheetHost />
          </PageTextBounds>
        </ThemeContext>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const themeOf = (window: { width: number; height: number }) =>
  AppThemeData.buildThemeData(DeviceService.instance().deviceType(window) ?? DeviceType.phone);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  initialising: { backgroundColor: brandBlue },
  failed: { backgroundColor: 'white' },
});
