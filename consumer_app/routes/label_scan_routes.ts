import { pageRoute } from '../shared/navigation/page_route';

export const labelScanRoutes = {
  /** What the scan tab holds once it has been opened. */
  content: pageRoute(
    'label_scan_content',
    async () => (await import('../widgets/label_scan/label_scan_content')).LabelScanContent,
  ),
  results: pageRoute(
    'label_scan_results',
    async () => (await import('../pages/label_scan_results_page')).LabelScanResultsPage,
  ),
};
