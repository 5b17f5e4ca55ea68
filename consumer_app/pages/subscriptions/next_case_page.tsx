import { StyleSheet, View } from 'react-native';
import { WinePlanEventFetchNextCase } from '../../blocs/events/bloc_wine_plan_event';
import { WinePlanBloc } from '../../blocs/wine_plan_bloc';
import type { WinePlan } from '../../model/wine_plan/wine_plan';
import type { WinePlanModel } from '../../model/wine_plan/wine_plan_model';
import { argb, brandBlue } from '../../shared/app_colors';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { nextCaseTexts, winePlanCaseTexts as texts } from '../../strings/uk/next_case_texts';
import { followUp } from '../../shared/event_origin';
import { fill } from '../../shared/fill';
import { AssetPicture } from '../../widgets/icons/asset_picture';
import { usePageAnalytics } from '../../widgets/navigation/page_analytics';
import { ProductCard } from '../../widgets/product_cards/product_card';
import { ProductCardType } from '../../widgets/product_cards/product_card_type';
import { StyleCounts } from '../../widgets/subscriptions/next_case/style_counts';
import { showWinePlanSwaps } from '../../widgets/subscriptions/next_case/show_wine_plan_swaps';
import { ConfirmationType } from '../../widgets/ui_library/buttons/button_enums';
import { BarPage } from '../../widgets/ui_library/page/bar_page';
import { LoadableView } from '../../widgets/ui_library/page/loadable_view';
import { FetchingIndicator } from '../../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../../widgets/ui_library/rows/separator';
import { AppText } from '../../widgets/ui_library/text/app_text';

interface PlanProps {
  winePlanModel: WinePlanModel;
}

/** Shows the next case of a wine plan, the older kind of subscription. Each wine can be swapped for another one. */
export function NextCasePage({ winePlanModel }: PlanProps) {
  usePageAnalytics({ pageName: 'my_next_case', viewEvent: 'view_next_case_page' });
  const fetch = () => new WinePlanEventFetchNextCase();
  const bloc = useOwnedBloc(() => new WinePlanBloc(winePlanModel), fetch);
  useBlocState(bloc);
  // Reload the case after a swap, even if the customer has closed the swap sheet. Also reload it after a failed swap:
  // the wine may no longer be in the case.
  useBlocEffect(
    bloc,
    ({ hasNetworkFailure, swap, swapped }) =>
      swap && (swapped || hasNetworkFailure) && bloc.emitEvent(followUp(fetch(), swap)),
    { replay: false },
  );
  return (
    <BarPage title={nextCaseTexts.title}>
      <LoadableView
        data={bloc.winePlan}
        skeleton={<FetchingIndicator />}
        message={texts.unavailable}
        onRetry={() => bloc.emitEvent(fetch())}
      >
        {(winePlan) => (
          <View style={styles.content}>
            <Dates winePlanModel={winePlanModel} />
            <Overview winePlan={winePlan} winePlanModel={winePlanModel} />
            <Separator />
            <AppText role="headlineMedium" isHeading>
              {texts.wines}
            </AppText>
            <AppText>{texts.aboutWines}</AppText>
            {winePlan.mobileProducts?.map((product, index) => (
              <ProductCard
                key={index}
                product={product}
                type={ProductCardType.Refreshable}
                tappable
                showTapHighlight
                showBasketActions
                showWineStyle
                path="next_case/refreshable_wines"
                confirmationType={ConfirmationType.snackBar}
                onRefresh={() => showWinePlanSwaps({ bloc, product })}
              />
            ))}
          </View>
        )}
      </LoadableView>
    </BarPage>
  );
}

/** Shows when the case is due, and until when it can be changed. Omits unknown dates. */
function Dates({ winePlanModel: { batchAssortment, nextBatch } }: PlanProps) {
  const due = nextBatch?.formattedBatchDate;
  const cutOff = batchAssortment?.formattedCaseCutOffDate;
  const sentences = [
    due && fill(texts.dueOn, { date: due }),
    cutOff && fill(texts.changeBy, { date: cutOff }),
  ].filter(Boolean);
  return (
    sentences.length > 0 && (
      <View style={styles.dates}>
        <AppText style={styles.datesText}>{sentences.join(' ')}</AppText>
      </View>
    )
  );
}

function Overview({ winePlan, winePlanModel }: PlanProps & { winePlan: WinePlan }) {
  const counts = winePlan.buildCaseOverview();
  const date = winePlanModel.nextBatch?.formattedBatchDate;
  const price = winePlanModel.container?.price?.formattedPrice;
  return (
    counts && (
      <View style={styles.overview}>
        <View style={styles.words}>
          <AppText role="titleSmall">{texts.heading}</AppText>
          {date && price ? (
            <AppText>{`${fill(nextCaseTexts.due, { date })} | ${price}`}</AppText>
          ) : null}
          <StyleCounts counts={counts} />
        </View>
        <AssetPicture name="nextOrder" height={48} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  dates: { padding: 16, borderRadius: 3, backgroundColor: argb(0x0d0f70e8) },
  datesText: { textAlign: 'center', color: brandBlue },
  overview: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 3,
    backgroundColor: argb(0xfff5f5f5),
  },
  words: { flex: 1, gap: 8 },
});
