import { AuthService } from '../../services/auth_service';
import { isTourDue } from '../../services/tour_mark';
import { afterFrame } from '../../shared/after_frame';
import { appPages } from '../../shared/navigation/app_pages';
import type { EventReceiver } from '../bloc_event_state_base';
import { AuthenticationEventRefreshAccessToken } from '../events/bloc_auth_event';
import type { AuthenticationEventLogout } from '../events/bloc_auth_event';
import type { AuthenticationState } from '../states/bloc_auth_state';

/** Opens the login page when the session has ended, and the first page after a sign-in. */
export class SessionPages {
  /** True while the customer is signed out, until the next session opens its first page. */
  areClosed = false;
  private lastRoutedState: AuthenticationState | undefined;
  private initialRouteDone = false;
  private pagesToRead = 0;
  private postponedEnd: AuthenticationEventLogout | undefined;

  constructor(private readonly bloc: EventReceiver) {}

  /**
   * Keeps a page, such as an order confirmation, open if the session expires: the login page opens only after this page
   * was closed. Call the returned function when the page closes.
   */
  keepOpen(): () => void {
    this.pagesToRead++;
    return () => {
      this.pagesToRead--;
      // Wait a frame before ending the session: another such page may replace this one.
      afterFrame(() => {
        const end = this.postponedEnd;
        this.postponedEnd = undefined;
        if (end) this.bloc.emitEvent(end);
      });
    };
  }

  /**
   * Returns true if a page is open for which `keepOpen` was called. `end` is then postponed: it is emitted again once
   * the last such page has closed.
   */
  postponeWhileReading(end: AuthenticationEventLogout): boolean {
    if (this.pagesToRead > 0) this.postponedEnd = end;
    return this.pagesToRead > 0;
  }

  /** Opens the first page after launch. Called by `DecisionPage`. */
  checkForInitialPageRoute(state: AuthenticationState): void {
    if (this.lastRoutedState?.isAuthenticated) return;
    this.lastRoutedState = state;
    if (state.isAuthenticated && !this.initialRouteDone) {
      this.initialRouteDone = true;
      afterFrame(() => void this.navigateToInitialAuthenticatedPage({ animate: true }));
    } else if (state.notAuthenticated) {
      this.areClosed = true;
      afterFrame(() => appPages().openAsOnlyPage('/animated_splash'));
    }
  }

  /**
   * Opens the first page after a sign-in, or the login page once the session has ended. Does so at most once for each
   * state.
   */
  checkForPageRoute(state: AuthenticationState, usedBiometrics: boolean): void {
    if (state === this.lastRoutedState) return;
    this.lastRoutedState = state;
    if (state.isAuthenticated || state.isReauthenticated) {
      afterFrame(() => void this.navigateToInitialAuthenticatedPage({ usedBiometrics }));
    } else if (state.notAuthenticated) {
      this.areClosed = true;
      afterFrame(() => appPages().openAsOnlyPage('/splash'));
    }
  }

  async navigateToInitialAuthenticatedPage(
    options: { animate?: boolean; usedBiometrics?: boolean } = {},
  ): Promise<void> {
    const { animate = false, usedBiometrics = false } = options;
    const event = new AuthenticationEventRefreshAccessToken(usedBiometrics);
    const [state, isNew] = await Promise.all([
      AuthService.instance().refreshAccessToken(event, this.bloc),
      isTourDue(),
    ]);
    const hasTour = state.isAuthenticated && isNew && (await appPages().loadTour());
    this.areClosed = !state.isAuthenticated;
    if (!state.isAuthenticated) appPages().openAsOnlyPage('/login');
    else appPages().openAsOnlyPage(hasTour ? '/onboarding' : '/shell', { animate });
  }
}
