import type { Transition } from '../shared/navigation/live_pages';
import { pageRoute } from '../shared/navigation/page_route';
import type { PageRoute } from '../shared/navigation/page_route';
import { rootNavigator } from '../shared/navigation/page_navigator';

export interface ShellArguments {
  /** The path of the tab to open first … */
  initialRoute?: string;
  /** … and what to hand to it. */
  arguments?: Record<string, unknown>;
  animate?: boolean;
}

export const coreRoutes = {
  decision: pageRoute(
    'decision',
    async () => (await import('../pages/decision_page')).DecisionPage,
  ),
  login: pageRoute('login', async () => (await import('../pages/login_page')).LoginPage),
  forgotPassword: pageRoute(
    'forgot_password',
    async () => (await import('../pages/forgot_password_page')).ForgotPasswordPage,
  ),
  changePassword: pageRoute(
    'change_password',
    async () => (await import('../pages/change_password_page')).ChangePasswordPage,
  ),
  shell: pageRoute('shell', async () => (await import('../shell')).Shell),
  notAvailable: pageRoute(
    'not_available',
    async () => (await import('../pages/not_available_page')).NotAvailablePage,
  ),
};

/** Where developers look at the shared components; only their builds lead there. */
export const developmentRoutes = {
  components: pageRoute(
    'components',
    async () => (await import('../pages/components_page')).ComponentsPage,
  ),
  sheets: pageRoute('sheets', async () => (await import('../pages/sheets_page')).SheetsPage),
};

/** The routes that have a name, with the arguments that each one takes. */
interface NamedRoutes {
  '/login': undefined;
  '/splash': undefined;
  '/animated_splash': undefined;
  '/shell': ShellArguments;
}

const namedRoutes: {
  [Name in keyof NamedRoutes]: { route: PageRoute<object>; transition: Transition };
} = {
  '/login': { route: coreRoutes.login, transition: 'platform' },
  '/splash': { route: coreRoutes.login, transition: 'none' },
  '/animated_splash': { route: coreRoutes.login, transition: 'fade' },
  '/shell': { route: coreRoutes.shell, transition: 'none' },
};

/** Opens a named route as the only page of the app. */
export function openAlone<Name extends keyof NamedRoutes>(
  name: Name,
  ...[args]: NamedRoutes[Name] extends undefined ? [] : [NamedRoutes[Name]]
): void {
  const { route, transition } = namedRoutes[name];
  // Several requests may find the session expired at once: what is typed on the login page stays.
  if (route === coreRoutes.login && rootNavigator.firstPage()?.page?.route === route) return;
  const animate = (args as ShellArguments | undefined)?.animate ?? false;
  rootNavigator.removeAll(route, args ?? {}, animate ? 'fade' : transition);
}
