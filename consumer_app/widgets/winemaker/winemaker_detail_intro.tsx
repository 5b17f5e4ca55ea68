import { StyleSheet, View } from 'react-native';
import type { Maker } from '../../model/product/maker';
import { brandBlue } from '../../shared/app_colors';
import { useIsTablet } from '../../shared/theme_context';
import { makerTexts } from '../../strings/uk/maker_texts';
import { AppText } from '../ui_library/text/app_text';

export function WinemakerDetailIntro({ maker }: { maker: Maker }) {
  const isTablet = useIsTablet();
  const { formattedDescription, name } = maker;
  return (
    <View style={styles.intro}>
      <AppText role="titleMedium" style={styles.kind}>
        {makerTexts.tavirWinemaker.toUpperCase()}
      </AppText>
      <AppText role="displayMedium" isTitle style={isTablet && styles.largeName}>
        {name}
      </AppText>
      {formattedDescription !== '' && <AppText>{formattedDescription}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 16, paddingTop: 24 },
  kind: { color: brandBlue },
  largeName: { fontSize: 35 },
});
