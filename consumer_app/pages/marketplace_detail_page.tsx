import {
  MarketplaceEventFetch,
  MarketplaceEventFetchLatest,
} from '../blocs/events/bloc_marketplace_event';
import { MarketplaceBloc } from '../blocs/marketplace_bloc';
import { ImageService } from '../services/image_service';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { marketplaceTexts as texts } from '../strings/uk/marketplace_texts';
import { stylesOf } from '../widgets/case_detail/case_detail_header';
import { DetailHeader } from '../widgets/detail_page/detail_header';
import { MarketplaceFooter } from '../widgets/marketplace/marketplace_footer';
import { marketplaceSections } from '../widgets/marketplace/marketplace_sections';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

/** Shows a group deal, which the back end calls a pitch. Without `pitchId`, shows the latest one. */
export function MarketplaceDetailPage({ pitchId }: { pitchId?: number }) {
  usePageAnalytics({
    pageName: 'marketplace_detail',
    ...(pitchId && { pageUrl: String(pitchId) }),
  });
  const fetch = (id = pitchId) =>
    id === undefined ? new MarketplaceEventFetchLatest() : new MarketplaceEventFetch(id);
  const bloc = useOwnedBloc(() => new MarketplaceBloc(), fetch);
  const { state } = useBlocState(bloc);
  // If this page has already shown a deal, reload that deal by its id. Without the id, the latest deal would load,
  // which can be another one by now.
  const reload = () => bloc.emitEvent(fetch(bloc.pitchId));

  const { pitch } = state ?? {};
  const item = pitch?.mobileCaseProduct;
  if (!item) {
    const { hasNetworkFailure = false, hasNoDeal = false } = state ?? {};
    const message = hasNoDeal ? texts.noDeal : undefined;
    const hasFailed = hasNoDeal || hasNetworkFailure;
    return detailPageWithoutItem({ hasFailed }, { message, onRetry: reload });
  }
  const { hasBid, isBidding } = state!;
  const { isActive, yetToStart } = pitch;
  // Without a visible price, the customer can't bid.
  const showsBidButton = (isActive || yetToStart) && item.formattedSalePrice !== '';
  const reloadDeal = () => bloc.emitEvent(new MarketplaceEventFetch(pitch.id!, true));
  return (
    <DetailPage
      title={item.name}
      header={
        <DetailHeader
          imageUrl={ImageService.instance().caseHeadline(item.urlString ?? '')}
          fit="cover"
          wineStyles={stylesOf(item)}
        />
      }
      pageItems={marketplaceSections(state!, pitch, item, reloadDeal)}
      footer={
        showsBidButton ? (
          <MarketplaceFooter
            bloc={bloc}
            pitch={pitch}
            product={item}
            hasBid={isActive && hasBid}
            isBidding={isBidding}
            disabled={yetToStart}
          />
        ) : undefined
      }
    />
  );
}
