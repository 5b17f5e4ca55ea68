import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { WinemakerDetailEventFetch } from '../blocs/events/bloc_winemaker_detail_event';
import { WinemakerDetailBloc } from '../blocs/winemaker_detail_bloc';
import type { Maker } from '../model/product/maker';
import { WallPostType } from '../model/wall_posts/wall_post_type';
import { ImageService } from '../services/image_service';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { makerTexts } from '../strings/uk/maker_texts';
import { Reviews } from '../widgets/comment/reviews';
import { DetailHeader } from '../widgets/detail_page/detail_header';
import { fill } from '../shared/fill';
import { Section } from '../widgets/detail_page/section';
import { StaticComponent } from '../widgets/detail_page/static_component';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { AboutWinemaker } from '../widgets/winemaker/about_winemaker';
import { ShimmerWinemakerDetail } from '../widgets/winemaker/shimmer_winemaker_detail';
import { WinemakerBreakdown } from '../widgets/winemaker/winemaker_breakdown';
import { WinemakerDetailIntro } from '../widgets/winemaker/winemaker_detail_intro';
import { WinemakerDetailIntroPanel } from '../widgets/winemaker/winemaker_detail_intro_panel';
import { WinemakerFollowRow } from '../widgets/winemaker/winemaker_follow_row';
import { WinemakerStory } from '../widgets/winemaker/winemaker_story';
import { stylesOf, winesOf } from '../widgets/winemaker/wines_of_maker';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

/** Shows a winemaker and their wines. The customer can follow the winemaker. */
export function WinemakerDetailPage({ winemakerUrl }: { winemakerUrl: string }) {
  usePageAnalytics({
    pageName: 'winemaker_detail',
    pageUrl: winemakerUrl,
    viewEvent: 'view_winemaker_detail_page',
    viewProperties: () => ({ winemaker_url: winemakerUrl }),
  });
  const load = () => new WinemakerDetailEventFetch(winemakerUrl, true);
  const bloc = useOwnedBloc(() => new WinemakerDetailBloc(), load);
  useBlocState(bloc);

  const { value: maker } = bloc.maker;
  if (!maker) {
    return detailPageWithoutItem(bloc.maker, {
      message: makerTexts.couldNotBeRetrieved,
      onRetry: () => bloc.emitEvent(load()),
      skeleton: <ShimmerWinemakerDetail />,
    });
  }
  return (
    <DetailPage
      title={maker.name}
      header={
        <DetailHeader
          imageUrl={ImageService.instance().winemakerBackground(winemakerUrl)}
          fit="cover"
          wineStyles={stylesOf(maker)?.map((style) => ({ style, count: 1 }))}
        />
      }
      pageItems={sectionsOf(maker)}
      footer={
        <StaticComponent>
          <View style={styles.footer}>
            <WinemakerFollowRow winemakerUrl={winemakerUrl} bloc={bloc} />
          </View>
        </StaticComponent>
      }
    />
  );
}

function sectionsOf(maker: Maker): ReactElement[] {
  return [
    <StaticComponent key="intro">
      <WinemakerDetailIntro maker={maker} />
    </StaticComponent>,
    <StaticComponent key="panel">
      <View style={styles.panel}>
        <WinemakerDetailIntroPanel maker={maker} />
      </View>
    </StaticComponent>,
    <Section key="wines" isShown={(winesOf(maker)?.length ?? 0) > 0}>
      {() => <WinemakerBreakdown maker={maker} />}
    </Section>,
    <AboutWinemaker key="about" maker={maker} />,
    <Section key="story" tabletOnly isShown={maker.formattedStory !== ''}>
      {() => <WinemakerStory maker={maker} />}
    </Section>,
    <Section key="activity" tabletOnly>
      {() => (
        <Reviews
          wallPostType={WallPostType.maker}
          urlString={maker.urlString ?? ''}
          name={maker.name}
          tileTitle={fill(makerTexts.activityOf, { maker: maker.familiarName })}
        />
      )}
    </Section>,
  ];
}

const styles = StyleSheet.create({ panel: { marginTop: 16 }, footer: { marginVertical: 16 } });
