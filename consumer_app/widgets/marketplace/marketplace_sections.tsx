import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MarketplaceState } from '../../blocs/states/bloc_marketplace_state';
import type { Pitch } from '../../model/marketplace/pitch';
import type { Case } from '../../model/product/case';
import { FooterPlaceholder } from '../detail_page/footer_placeholder';
import { DetailDivider, StaticComponent } from '../detail_page/static_component';
import { AboutMarketplace } from './about_marketplace';
import { BiddingProgress } from './bidding_progress';
import { EndedDeal } from './ended_deal';
import { MarketplaceActivity } from './marketplace_activity';
import { MarketplaceCountdown } from './marketplace_countdown';
import { MarketplaceDetailIntro } from './marketplace_detail_intro';
import { StartOfDeal } from './start_of_deal';

/** The page of a deal, from top to bottom. `onChange` runs when it begins or ends. */
export function marketplaceSections(
  { hasBid, pitchProgress }: MarketplaceState,
  pitch: Pitch,
  caseProduct: Case,
  onChange: () => void,
): ReactElement[] {
  const { hasEnded, isActive, sellingPoints, yetToStart } = pitch;
  const sections = [
    <StaticComponent key="intro">
      <MarketplaceDetailIntro caseProduct={caseProduct} />
    </StaticComponent>,
    <DetailDivider key="intro divider" />,
  ];
  if (yetToStart || isActive) {
    sections.push(
      <StaticComponent key="time">
        {yetToStart ? (
          <StartOfDeal pitch={pitch} onStart={onChange} />
        ) : (
          <MarketplaceCountdown pitch={pitch} onEnd={onChange} />
        )}
      </StaticComponent>,
    );
    if (pitchProgress) {
      sections.push(
        <StaticComponent key="progress">
          <View style={styles.progress}>
            <BiddingProgress pitch={pitch} pitchProgress={pitchProgress} hasBid={hasBid} />
          </View>
        </StaticComponent>,
      );
    }
    sections.push(<FooterPlaceholder key="footer place" />);
  } else if (hasEnded) {
    sections.push(
      <StaticComponent key="end">
        <EndedDeal pitch={pitch} pitchProgress={pitchProgress} />
      </StaticComponent>,
    );
  }
  if (sellingPoints.length > 0) {
    sections.push(
      <DetailDivider key="about divider" />,
      <StaticComponent key="about" tabletOnly>
        <AboutMarketplace sellingPoints={sellingPoints} />
      </StaticComponent>,
    );
  }
  return [
    ...sections,
    <DetailDivider key="activity divider" />,
    <StaticComponent key="activity" tabletOnly>
      <MarketplaceActivity pitch={pitch} />
    </StaticComponent>,
  ];
}

const styles = StyleSheet.create({ progress: { paddingTop: 16 } });
