import { labelScanRoutes } from '../routes/label_scan_routes';
import { OnceOpened } from '../widgets/navigation/once_opened';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';

export function LabelScanPage() {
  usePageAnalytics({ pageName: 'scan', resetTimersOnInit: false, sharesTimer: true });
  return <OnceOpened route={labelScanRoutes.content} />;
}
