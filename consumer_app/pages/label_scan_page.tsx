import { labelScanRoutes } from '../routes/label_scan_routes';
import { OnceOpened } from '../widgets/navigation/once_opened';
import { usePage } from '../widgets/navigation/page_state';

export function LabelScanPage() {
  usePage({ pageName: 'scan', resetTimersOnInit: false });
  return <OnceOpened route={labelScanRoutes.content} />;
}
