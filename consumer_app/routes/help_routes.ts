import { pageRoute } from '../shared/navigation/page_route';

export const helpRoutes = {
  usefulInfo: pageRoute(
    'useful_info',
    async () => (await import('../pages/useful_info_page')).UsefulInfoPage,
  ),
  about: pageRoute('about', async () => (await import('../pages/about_page')).AboutPage),
  contactUs: pageRoute(
    'contact_us',
    async () => (await import('../pages/contact_us_page')).ContactUsPage,
  ),
};
