import { StyleSheet, View } from 'react-native';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { TickPoint } from '../detail_page/tick_point';

/** The reasons to take part in a deal. */
export const AboutMarketplace = ({ sellingPoints }: { sellingPoints: readonly string[] }) => (
  <SectionExpansionTile title={texts.about} padded>
    <View style={styles.points}>
      {sellingPoints.map((point, index) => (
        <TickPoint key={index} text={point} />
      ))}
    </View>
  </SectionExpansionTile>
);

const styles = StyleSheet.create({ points: { gap: 16, paddingVertical: 8 } });
