import { pageRoute } from '../shared/navigation/page_route';

/** Where developers look at the shared components; only their builds lead there. */
export const developmentRoutes = {
  components: pageRoute(
    'components',
    async () => (await import('../pages/components_page')).ComponentsPage,
  ),
  sheets: pageRoute('sheets', async () => (await import('../pages/sheets_page')).SheetsPage),
};
