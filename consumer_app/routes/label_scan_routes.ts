import { pageRoute } from '../shared/navigation/page_route';

export const labelScanRoutes = {
  /** The content of the scan tab, loaded when the tab is first opened. */
  content: pageRoute(
    'label_scan_content',
    async () => (await import('../widgets/label_scan/label_scan_content')).LabelScanContent,
  ),
  results: pageRoute(
    'label_scan_results',
    async () => (await import('../pages/label_scan_results_page')).LabelScanResultsPage,
  ),
};
