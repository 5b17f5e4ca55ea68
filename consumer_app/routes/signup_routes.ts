import { pageRoute } from '../shared/navigation/page_route';

/** Pages for joining a subscription, either Wine Cellaro or Vellara. */
export const signupRoutes = {
  wineCellaro: pageRoute(
    'wine_cellaro',
    async () =>
      (await import('../pages/subscription_signup/wine_cellaro/wine_cellaro_quiz_landing_page'))
        .WineCellaroQuizLandingPage,
  ),
  wineCellaroQuizResults: pageRoute(
    'wine_cellaro_quiz_results',
    async () =>
      (await import('../pages/subscription_signup/wine_cellaro/wine_profile_quiz_results_page'))
        .WineProfileQuizResultsPage,
  ),
  wineCellaroFirstCase: pageRoute(
    'wine_cellaro_first_case',
    async () =>
      (await import('../pages/subscription_signup/wine_cellaro/wine_cellaro_first_case_page'))
        .WineCellaroFirstCasePage,
  ),
  wineCellaroDetailConf: pageRoute(
    'wine_cellaro_detail_conf',
    async () =>
      (await import('../pages/subscription_signup/wine_cellaro/wine_cellaro_detail_conf_page'))
        .WineCellaroDetailConfPage,
  ),
  wineCellaroSignupConf: pageRoute(
    'wine_cellaro_signup_conf',
    async () =>
      (await import('../pages/subscription_signup/wine_cellaro/wine_cellaro_signup_conf_page'))
        .WineCellaroSignupConfPage,
    { disablesBack: true },
  ),
  vellara: pageRoute(
    'vellara',
    async () =>
      (await import('../pages/subscription_signup/vellara/vellara_landing_page'))
        .VellaraLandingPage,
  ),
  vellaraDetailConf: pageRoute(
    'vellara_detail_conf',
    async () =>
      (await import('../pages/subscription_signup/vellara/vellara_detail_conf_page'))
        .VellaraDetailConfPage,
  ),
  vellaraSignupConf: pageRoute(
    'vellara_signup_conf',
    async () =>
      (await import('../pages/subscription_signup/vellara/vellara_signup_conf_page'))
        .VellaraSignupConfPage,
    { disablesBack: true },
  ),
};
