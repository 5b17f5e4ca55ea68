import { pageRoute } from '../shared/navigation/page_route';

export const accountRoutes = {
  settings: pageRoute(
    'account_settings',
    async () => (await import('../pages/account_settings_page')).AccountSettingsPage,
  ),
  appSettings: pageRoute(
    'app_settings',
    async () => (await import('../pages/app_settings_page')).AppSettingsPage,
  ),
};
