import { AuthService } from '../../services/auth_service';
import { isTourDue } from '../../services/tour_mark';
import { afterFrame } from '../../shared/after_frame';
import { appPages } from '../../shared/navigation/app_pages';
import type { EventReceiver } from '../bloc_event_state_base';
import { AuthenticationEventRefreshAccessToken } from '../events/bloc_auth_event';
import type { AuthenticationEventLogout } from '../events/bloc_auth_event';
import type { AuthenticationState } from '../states/bloc_auth_state';

/** Opens the login page when the session has ended, and the tabs or the tour after a sign-in. */
export class SessionPages {
  /** True from the end of a session, or a launch without one, until the first page of the next session opens. */
  hasSessionEnded = false;
  private lastRoutedState: AuthenticationState | undefined;
  /** True once `checkForInitialPageRoute` opens the first page for a signed-in customer. */
  private initialRouteDone = false;
  private keptOpenPages = 0;
  private postponedLogout: AuthenticationEventLogout | undefined;

  constructor(private readonly bloc: EventReceiver) {}

  /**
   * Keeps a page, such as an order confirmation, open if the session expires: the login page opens only after this page
   * was closed. Call the returned function when the page closes.
   */
  keepOpen(): () => void {
    this.keptOpenPages++;
    return () => {
      this.keptOpenPages--;
      // Wait a frame before ending the session: the page that replaces the closed one may call `keepOpen`, too.
      afterFrame(() => {
        const logout = this.postponedLogout;
        this.postponedLogout = undefined;
        if (logout) this.bloc.emitEvent(logout);
      });
    };
  }

  /** Returns true if `keepOpen` is keeping a page open. The logout is then postponed until no such page is open. */
  postponeLogout(logout: AuthenticationEventLogout): boolean {
    if (this.keptOpenPages > 0) this.postponedLogout = logout;
    return this.keptOpenPages > 0;
  }

  /** Call when `DecisionPage` opens: at launch, and again when the customer retries after an error of the whole app. */
  resetInitialRoute(): void {
    this.initialRouteDone = false;
  }

  /**
   * Opens the first page after launch: the tabs, the tour or the login page. `DecisionPage` calls this for each state.
   */
  checkForInitialPageRoute(state: AuthenticationState): void {
    if (this.initialRouteDone) return;
    this.lastRoutedState = state;
    if (state.isAuthenticated) {
      this.initialRouteDone = true;
      afterFrame(() => void this.navigateToInitialAuthenticatedPage({ animate: true }));
    } else if (state.notAuthenticated) this.openLoginPage('/animated_splash');
  }

  /**
   * Opens the tabs or the tour after a sign-in, and the login page once the session has ended. Ignores a state that was
   * already handled.
   */
  checkForPageRoute(state: AuthenticationState, usedBiometrics: boolean): void {
    if (state === this.lastRoutedState) return;
    this.lastRoutedState = state;
    if (state.isAuthenticated || state.isReauthenticated) {
      afterFrame(() => void this.navigateToInitialAuthenticatedPage({ usedBiometrics }));
    } else if (state.notAuthenticated) this.openLoginPage('/splash');
  }

  /** Renews an old session token, then opens the tabs or the tour. Opens the login page if the session has ended. */
  async navigateToInitialAuthenticatedPage(
    options: { animate?: boolean; usedBiometrics?: boolean } = {},
  ): Promise<void> {
    const { animate = false, usedBiometrics = false } = options;
    const event = new AuthenticationEventRefreshAccessToken(usedBiometrics);
    const [state, needsTour] = await Promise.all([
      AuthService.instance().refreshAccessToken(event, this.bloc),
      isTourDue(),
    ]);
    const hasTour = state.isAuthenticated && needsTour && (await appPages().loadTour());
    this.hasSessionEnded = !state.isAuthenticated;
    if (!state.isAuthenticated) appPages().openAsOnlyPage('/login');
    else appPages().openAsOnlyPage(hasTour ? '/onboarding' : '/shell', { animate });
  }

  /** Both routes open the login page. They only differ in their transition. */
  private openLoginPage(route: '/splash' | '/animated_splash'): void {
    this.hasSessionEnded = true;
    afterFrame(() => appPages().openAsOnlyPage(route));
  }
}
