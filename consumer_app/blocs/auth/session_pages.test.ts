import { preferences } from '../../platform/preferences.fake';
import { appPages, installAppPages } from '../../shared/navigation/app_pages';
import { rootNavigator } from '../../shared/navigation/page_navigator.fake';
import { scriptedBackEnd } from '../../testing/back_end';
import { AuthenticationState } from '../states/bloc_auth_state';
import { SessionPages } from './session_pages';

interface Start {
  isAuthenticated?: boolean;
  /** What the device has kept of the tour. */
  showOnboarding?: string | Error;
  hasTourCode?: boolean;
  isFull?: boolean;
}

test.each<[string, string, Start]>([
  ['on a new device', 'onboarding', {}],
  ['once the tour was left unread', 'onboarding', { showOnboarding: 'true' }],
  ['once the tour was closed', 'shell', { showOnboarding: 'false' }],
  ['where the device cannot be asked', 'shell', { showOnboarding: new Error('disk') }],
  ['where the device keeps nothing', 'shell', { isFull: true }],
  ['where the tour cannot be loaded', 'shell', { hasTourCode: false }],
  ['after a refused session', 'login', { isAuthenticated: false }],
])('the first page %s is "%s"', async (_, name, start) => {
  const { hasTourCode = true, isAuthenticated = true, isFull, showOnboarding } = start;
  const { session } = scriptedBackEnd({});
  jest
    .spyOn(session, 'refreshAccessToken')
    .mockResolvedValue(new AuthenticationState({ isAuthenticated }));
  installAppPages({ ...appPages(), loadTour: async () => hasTourCode });
  preferences.reset();
  rootNavigator.reset();
  if (isFull) jest.spyOn(preferences, 'writeFlag').mockRejectedValueOnce(new Error('disk'));
  if (typeof showOnboarding === 'string') preferences.entries.set('showOnboarding', showOnboarding);
  else if (showOnboarding) {
    jest.spyOn(preferences, 'readFlag').mockRejectedValueOnce(showOnboarding);
  }
  await new SessionPages({ emitEvent: () => {} }).navigateToInitialAuthenticatedPage();
  expect(rootNavigator.opened).toMatchObject([{ how: 'resetTo', name }]);
});
