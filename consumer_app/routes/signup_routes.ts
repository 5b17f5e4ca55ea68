import type { FirstCaseChoice, SignupChoice } from '../model/subscription/signup_choice';
import type { SubscriptionWinesResponse } from '../model/subscription/subscription_wines_response';
import { pageRoute } from '../shared/navigation/page_route';

const notYet = async () => (await import('../pages/not_available_page')).NotAvailablePage;

/** The new subscription with its next case, unless that did not load. */
interface NewSubscription {
  readonly subscriptionWines?: SubscriptionWinesResponse | undefined;
}

/** The ways into a subscription, page after page. */
export const signupRoutes = {
  wineCellaro: pageRoute(
    'wine_cellaro',
    async () =>
      (await import('../pages/subscriptions/wine_cellaro/wine_cellaro_quiz_landing_page'))
        .WineCellaroQuizLandingPage,
  ),
  wineCellaroQuizResults: pageRoute(
    'wine_cellaro_quiz_results',
    async () =>
      (await import('../pages/subscriptions/wine_cellaro/wine_profile_quiz_results_page'))
        .WineProfileQuizResultsPage,
  ),
  wineCellaroFirstCase: pageRoute<SignupChoice>('wine_cellaro_first_case', notYet),
  wineCellaroDetailConf: pageRoute<SignupChoice & Partial<FirstCaseChoice>>(
    'wine_cellaro_detail_conf',
    notYet,
  ),
  wineCellaroSignupConf: pageRoute<SignupChoice & Partial<FirstCaseChoice> & NewSubscription>(
    'wine_cellaro_signup_conf',
    notYet,
  ),
  vellara: pageRoute(
    'vellara',
    async () =>
      (await import('../pages/subscriptions/vellara/vellara_landing_page')).VellaraLandingPage,
  ),
  vellaraDetailConf: pageRoute<object>('vellara_detail_conf', notYet),
  vellaraSignupConf: pageRoute<NewSubscription>('vellara_signup_conf', notYet),
};
