import { pageRoute } from '../shared/navigation/page_route';

export const quizRoutes = {
  wineProfileQuiz: pageRoute(
    'wine_profile_quiz',
    async () =>
      (await import('../pages/subscription_signup/wine_profile_quiz_page')).WineProfileQuizPage,
  ),
};
