import type { PromotedWineBloc } from '../../blocs/promoted_wine_bloc';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { basketBlocProvider } from '../../top_level_providers';
import { FreeBottleCard } from '../free_bottle/free_bottle_card';
import { useSamples } from '../free_bottle/use_samples';
import { WebBannerPromo } from '../promos/web_promo';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { PaddedElement } from '../ui_library/page/padded_element';
import { PromotedWine } from './promoted_wine';

interface ResultsPromotionProps {
  banner: WebPromoData | undefined;
  wine: PromotedWineBloc;
}

/** Shown above the results: the free sample in the customer's basket, or else a recommendation. */
export function ResultsPromotion(props: ResultsPromotionProps) {
  const basketBloc = useProvider(basketBlocProvider);
  useBlocState(basketBloc);
  const [sample] = useSamples(basketBloc.cart).samples;
  if (!sample) {
    return (
      <PaddedElement>
        <Recommendation {...props} />
      </PaddedElement>
    );
  }
  return (
    <FadeInWidget milliseconds={400}>
      <FreeBottleCard offer={sample} path="search_results_page/free_bottle" allowRemove={false} />
    </FadeInWidget>
  );
}

/** Shows the editors' banner for this type of results, or else a wine recommended to the customer. */
function Recommendation({ banner, wine }: ResultsPromotionProps) {
  if (!banner) return <PromotedWine bloc={wine} />;
  return (
    <FadeInWidget milliseconds={400}>
      <WebBannerPromo webPromoData={banner} eventName="interact_search_results_web_banner_promo" />
    </FadeInWidget>
  );
}
