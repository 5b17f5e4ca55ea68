import { pageRoute } from '../shared/navigation/page_route';

/** Pages that demonstrate the shared components and sheets. Only development builds link to them. */
export const developmentRoutes = {
  components: pageRoute(
    'components',
    async () => (await import('../pages/components_page')).ComponentsPage,
  ),
  sheets: pageRoute('sheets', async () => (await import('../pages/sheets_page')).SheetsPage),
};
