import type { installAppPages, NamedRoutes, ShellArguments } from '../shared/navigation/app_pages';
import type { Transition } from '../shared/navigation/live_pages';
import { pageRoute } from '../shared/navigation/page_route';
import type { PageRoute } from '../shared/navigation/page_route';
import { rootNavigator } from '../shared/navigation/page_navigator';

export const coreRoutes = {
  login: pageRoute('login', async () => (await import('../pages/login_page')).LoginPage),
  forgotPassword: pageRoute(
    'forgot_password',
    async () => (await import('../pages/forgot_password_page')).ForgotPasswordPage,
  ),
  changePassword: pageRoute(
    'change_password',
    async () => (await import('../pages/change_password_page')).ChangePasswordPage,
  ),
  shell: pageRoute('shell', async () => (await import('../shell')).Shell, { containsPages: true }),
  onboarding: pageRoute(
    'onboarding',
    async () => (await import('../pages/onboarding_page')).OnboardingPage,
  ),
};

const namedRoutes: {
  [Name in keyof NamedRoutes]: { route: PageRoute<object>; transition: Transition };
} = {
  '/login': { route: coreRoutes.login, transition: 'platform' },
  '/splash': { route: coreRoutes.login, transition: 'none' },
  '/animated_splash': { route: coreRoutes.login, transition: 'fade' },
  '/shell': { route: coreRoutes.shell, transition: 'none' },
  '/onboarding': { route: coreRoutes.onboarding, transition: 'none' },
};

/** Opens pages for blocs and services, which must not import pages themselves. */
export const pagesForServices: Parameters<typeof installAppPages>[0] = {
  openAsOnlyPage(name, ...[args]) {
    const { route, transition } = namedRoutes[name];
    // Keep a login page that is already open, with the text entered there. Several requests can find the session
    // expired at once, and each opens the login page.
    if (route === coreRoutes.login && rootNavigator.firstPage()?.page?.route === route) return;
    const animate = (args as ShellArguments | undefined)?.animate ?? false;
    rootNavigator.resetTo(route, args ?? {}, animate ? 'fade' : transition);
  },
  loadTour: () =>
    coreRoutes.onboarding.load().then(
      () => true,
      () => false,
    ),
  loadLinked: async () => (await import('./linked_routes')).linkedRoutes,
  showLinkError: async (url) => (await import('../widgets/linkify/link_error')).showLinkError(url),
};
