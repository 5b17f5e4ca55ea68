import { StyleSheet, View } from 'react-native';
import type { Case } from '../../model/product/case';
import { casePageTexts } from '../../strings/uk/product_page_texts';
import { brandBlue } from '../../shared/app_colors';
import { useIsTablet } from '../../shared/theme_context';
import { AppText } from '../ui_library/text/app_text';

export function CaseDetailIntro({
  product: { caseType = '', formattedHeader, name },
  isPreorder,
  isBeer,
}: {
  product: Case;
  isPreorder: boolean;
  isBeer: boolean;
}) {
  const isTablet = useIsTablet();
  const { beer, preorder } = casePageTexts;
  const kind = isBeer ? beer : isPreorder ? preorder : caseType;
  return (
    <View style={styles.intro}>
      {kind !== '' && (
        <AppText role="headlineSmall" style={styles.kind}>
          {kind.toUpperCase()}
        </AppText>
      )}
      <AppText role="displayMedium" isTitle style={isTablet && styles.largeName}>
        {name}
      </AppText>
      {formattedHeader !== '' && <AppText>{formattedHeader}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { paddingTop: 24, gap: 8 },
  kind: { color: brandBlue },
  largeName: { fontSize: 35 },
});
