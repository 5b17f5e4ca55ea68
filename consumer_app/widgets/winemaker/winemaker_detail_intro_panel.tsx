import { StyleSheet, View } from 'react-native';
import type { Maker } from '../../model/product/maker';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { WineStyleService } from '../../services/wine_style_service';
import { AppColors, disabledGrey } from '../../shared/app_colors';
import { fillCount } from '../../shared/fill';
import { makerTexts as texts } from '../../strings/uk/maker_texts';
import { WinemakerVideo } from '../detail_page/winemaker_video';
import { AppText } from '../ui_library/text/app_text';
import { stylesOf, winesOf } from './wines_of_maker';

/** Shows how many wines of each style the winemaker has, and a film about the winemaker. */
export function WinemakerDetailIntroPanel({ maker }: { maker: Maker }) {
  const { country, videoUrl } = maker;
  const wines = winesOf(maker);
  const counts = new Map<WineStyle, number>();
  for (const style of stylesOf(maker) ?? []) counts.set(style, (counts.get(style) ?? 0) + 1);
  return (
    <>
      {wines && (
        <View style={styles.summary}>
          <AppText>
            {[country, fillCount(texts.wines, wines.length), fillCount(texts.styles, counts.size)]
              .filter(Boolean)
              .join(' | ')}
          </AppText>
          {counts.size > 0 && (
            <View style={styles.styles}>
              {Array.from(counts, ([style, count]) => (
                <StyleRow key={style} style={style} count={count} />
              ))}
            </View>
          )}
        </View>
      )}
      <WinemakerVideo url={videoUrl} />
    </>
  );
}

function StyleRow({ style, count }: { style: WineStyle; count: number }) {
  const backgroundColor = AppColors.colorByStyle[style] ?? disabledGrey;
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor }]} />
      <AppText style={styles.name}>
        {WineStyleService.instance().displayCount(style, count)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 16 },
  styles: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 15, height: 15, borderRadius: 7.5 },
  name: { flex: 1 },
});
