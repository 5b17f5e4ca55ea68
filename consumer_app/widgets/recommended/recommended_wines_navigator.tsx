import { RecommendedBloc } from '../../blocs/recommended_bloc';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { usePageAnalytics } from '../navigation/page_analytics';
import { HeightAdaptingAnimatedSwitcher } from '../sheet/height_adapting_animated_switcher';
import { RecommendedWinesPicker } from './recommended_wines_picker';

/**
 * Helps the customer fill a case with recommended wines, one at a time. Has its own bloc, so that its filters don't
 * affect other recommendations.
 */
export function RecommendedWinesNavigator() {
  usePageAnalytics({ pageName: 'help_me_choose' });
  const bloc = useOwnedBloc(() => new RecommendedBloc());
  return <HeightAdaptingAnimatedSwitcher builder={() => <RecommendedWinesPicker bloc={bloc} />} />;
}
