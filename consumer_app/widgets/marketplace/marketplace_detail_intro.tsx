import { StyleSheet, View } from 'react-native';
import type { Case } from '../../model/product/case';
import { linkedRoutes } from '../../routes/linked_routes';
import { ImageService } from '../../services/image_service';
import { brandBlue } from '../../shared/app_colors';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { fill } from '../../shared/fill';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularImage } from '../ui_library/rows/circular_image';
import { AppText } from '../ui_library/text/app_text';

/** The name of a deal's case, and its winemaker. */
export function MarketplaceDetailIntro({
  caseProduct: { name, winemakerName = '', winemakerUrl },
}: {
  caseProduct: Case;
}) {
  const maker = winemakerName.trim() !== '' && (
    <AppText style={styles.makerName}>{fill(texts.by, { maker: winemakerName })}</AppText>
  );
  return (
    <View style={styles.intro}>
      <AppText role="headlineSmall" style={styles.kind}>
        {texts.marketPlace.toUpperCase()}
      </AppText>
      {name !== undefined && (
        <AppText role="displayMedium" isTitle>
          {name}
        </AppText>
      )}
      {winemakerUrl === undefined ? (
        maker
      ) : (
        <PressableSurface
          role="link"
          onPress={() => void rootNavigator.push(linkedRoutes.winemaker, { winemakerUrl })}
          style={styles.maker}
        >
          <CircularImage
            url={ImageService.instance().winemakerHeadline(winemakerUrl)}
            diameter={36}
            margin={4}
          />
          {maker}
        </PressableSurface>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { paddingTop: 24, gap: 8 },
  kind: { color: brandBlue },
  maker: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  makerName: { flexShrink: 1, paddingVertical: 8 },
});
