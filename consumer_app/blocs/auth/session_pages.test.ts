import { preferences } from '../../platform/preferences.fake';
import { appPages, installAppPages } from '../../shared/navigation/app_pages';
import { rootNavigator } from '../../shared/navigation/page_navigator.fake';
import { scriptedBackEnd } from '../../testing/back_end';
import { AuthenticationState } from '../states/bloc_auth_state';
import { SessionPages } from './session_pages';

interface Start {
  isAuthenticated?: boolean;
  /** The stored value that decides whether to show the tour. An `Error` makes reading the value fail. */
  showOnboarding?: string | Error;
  hasTourCode?: boolean;
  isStorageFull?: boolean;
}

test.each<[string, string, Start]>([
  ['on a new device', 'onboarding', {}],
  ['if the tour was not finished', 'onboarding', { showOnboarding: 'true' }],
  ['if the tour was closed', 'shell', { showOnboarding: 'false' }],
  ['if the preferences cannot be read', 'shell', { showOnboarding: new Error('disk') }],
  ['if the preferences cannot be written', 'shell', { isStorageFull: true }],
  ['if the tour cannot be loaded', 'shell', { hasTourCode: false }],
  ['if the session has ended', 'login', { isAuthenticated: false }],
])('chooses the first page %s: "%s"', async (_, name, start) => {
  const { hasTourCode = true, isAuthenticated = true, isStorageFull, showOnboarding } = start;
  const { session } = scriptedBackEnd({});
  jest
    .spyOn(session, 'refreshAccessToken')
    .mockResolvedValue(new AuthenticationState({ isAuthenticated }));
  installAppPages({ ...appPages(), loadTour: async () => hasTourCode });
  preferences.reset();
  rootNavigator.reset();
  if (isStorageFull) jest.spyOn(preferences, 'writeFlag').mockRejectedValueOnce(new Error('disk'));
  if (typeof showOnboarding === 'string') preferences.entries.set('showOnboarding', showOnboarding);
  else if (showOnboarding) {
    jest.spyOn(preferences, 'readFlag').mockRejectedValueOnce(showOnboarding);
  }
  await new SessionPages({ emitEvent: () => {} }).navigateToInitialAuthenticatedPage();
  expect(rootNavigator.opened).toMatchObject([{ method: 'resetTo', name }]);
});
