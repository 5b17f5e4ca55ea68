import { pageRoute } from '../shared/navigation/page_route';

export const accountRoutes = {
  settings: pageRoute(
    'account_settings',
    async () => (await import('../pages/account_settings_page')).AccountSettingsPage,
  ),
  myDetails: pageRoute(
    'my_details',
    async () => (await import('../pages/my_details_page')).MyDetailsPage,
  ),
  communicationPreferences: pageRoute(
    'communication_preferences',
    async () => (await import('../pages/comms_pref_page')).CommsPrefPage,
  ),
  appSettings: pageRoute(
    'app_settings',
    async () => (await import('../pages/app_settings_page')).AppSettingsPage,
  ),
};
