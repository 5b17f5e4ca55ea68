import { labelScanRoutes } from '../routes/label_scan_routes';
import { LazyTabPage } from '../widgets/navigation/lazy_tab_page';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';

export function LabelScanPage() {
  usePageAnalytics({ pageName: 'scan', resetTimersOnInit: false, sharesTimer: true });
  return <LazyTabPage route={labelScanRoutes.content} />;
}
