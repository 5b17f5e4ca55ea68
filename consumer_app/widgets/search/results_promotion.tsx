import type { PromotedWineBloc } from '../../blocs/promoted_wine_bloc';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { WebBannerPromo } from '../promos/web_promo';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { PromotedWine } from './promoted_wine';

/** Stands above the results: the editors' banner for this kind of them, or else a wine for the customer. */
export function ResultsPromotion({
  banner,
  wine,
}: {
  banner: WebPromoData | undefined;
  wine: PromotedWineBloc;
}) {
  if (!banner) return <PromotedWine bloc={wine} />;
  return (
    <FadeInWidget milliseconds={400}>
      <WebBannerPromo webPromoData={banner} eventName="interact_search_results_web_banner_promo" />
    </FadeInWidget>
  );
}
