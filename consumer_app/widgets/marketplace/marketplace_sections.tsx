import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MarketplaceState } from '../../blocs/states/bloc_marketplace_state';
import type { Pitch } from '../../model/marketplace/pitch';
import type { Case } from '../../model/product/case';
import { FooterPlaceholder } from '../detail_page/footer_placeholder';
import { Section } from '../detail_page/section';
import { StaticComponent } from '../detail_page/static_component';
import { AboutMarketplace } from './about_marketplace';
import { BiddingProgress } from './bidding_progress';
import { EndedDeal } from './ended_deal';
import { MarketplaceActivity } from './marketplace_activity';
import { MarketplaceCountdown } from './marketplace_countdown';
import { MarketplaceDetailIntro } from './marketplace_detail_intro';
import { StartOfDeal } from './start_of_deal';

/**
 * Returns the sections of a deal's page. Calls `reloadDeal` when the deal starts or ends, and then every 10 seconds
 * until the back end returns the deal's new status.
 */
export function marketplaceSections(
  { hasBid, pitchProgress }: MarketplaceState,
  pitch: Pitch,
  caseProduct: Case,
  reloadDeal: () => void,
): ReactElement[] {
  const { hasEnded, isActive, sellingPoints, yetToStart } = pitch;
  const isUpcomingOrActive = yetToStart || isActive;
  return [
    <StaticComponent key="intro">
      <MarketplaceDetailIntro caseProduct={caseProduct} />
    </StaticComponent>,
    <Section key="time" isShown={isUpcomingOrActive}>
      {() =>
        yetToStart ? (
          <StartOfDeal pitch={pitch} onStart={reloadDeal} />
        ) : (
          <MarketplaceCountdown pitch={pitch} onEnd={reloadDeal} />
        )
      }
    </Section>,
    <Section
      key="progress"
      hasDivider={false}
      isShown={isUpcomingOrActive && pitchProgress !== undefined}
    >
      {() => (
        <View style={styles.progress}>
          <BiddingProgress pitch={pitch} pitchProgress={pitchProgress!} hasBid={hasBid} />
        </View>
      )}
    </Section>,
    ...(isUpcomingOrActive ? [<FooterPlaceholder key="footer place" />] : []),
    <Section key="end" isShown={!isUpcomingOrActive && hasEnded}>
      {() => <EndedDeal pitch={pitch} pitchProgress={pitchProgress} />}
    </Section>,
    <Section key="about" tabletOnly isShown={sellingPoints.length > 0}>
      {() => <AboutMarketplace sellingPoints={sellingPoints} />}
    </Section>,
    <Section key="activity" tabletOnly>
      {() => <MarketplaceActivity pitch={pitch} />}
    </Section>,
  ];
}

const styles = StyleSheet.create({ progress: { paddingTop: 16 } });
