import { useEffect } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { EventState } from '../../blocs/event_state';
import { WineProfileEventFetchProfile } from '../../blocs/events/bloc_wine_profile_event';
import { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import { LikeThis } from '../../model/product/like_this';
import type { Product } from '../../model/product/product';
import { WineProfile } from '../../model/wine_profile/wine_profile';
import { styleDescription } from '../../services/style_description';
import { WineStyleService } from '../../services/wine_style_service';
import { AppColors } from '../../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { useIsTablet, useTheme } from '../../shared/theme_context';
import { tasteMatchTexts as texts } from '../../strings/uk/wine_page_texts';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { AppIcon } from '../icons/app_icon';
import { FixedHeightShelf } from '../shelves/fixed_height_shelf';
import { ErrorText } from '../ui_library/messages/error_text';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { ShimmerWineWheel } from '../wine_wheel/shimmer_wine_wheel';
import { WineWheel } from '../wine_wheel/wine_wheel';
import { WineWheelTile } from '../wine_wheel/wine_wheel_tile';
import { wheelWidth } from '../wine_wheel/wheel_geometry';
import { matchSentence } from './match_sentence';

const margins = 48;
const noOpinions = new WineProfile();

/** Shows how well a wine suits the customer's taste. Collapsed if they have already rated the wine. */
export function ProductDetailBreakdown({
  product,
  isRated,
}: {
  product: Product;
  isRated: boolean;
}) {
  const bloc = useOwnedBloc(() => new WineProfileBloc());
  const match = <TasteMatch product={product} bloc={bloc} />;
  if (!isRated) return <WineWheelTile>{match}</WineWheelTile>;
  return (
    <SectionExpansionTile title={texts.title} padded>
      {match}
    </SectionExpansionTile>
  );
}

function TasteMatch({ product, bloc }: { product: Product; bloc: WineProfileBloc }) {
  const { state } = useBlocState(bloc);
  const fetch = () => bloc.emitEvent(new WineProfileEventFetchProfile(false));
  useEffect(() => {
    if (bloc.currentState?.fetchProfile !== EventState.success) {
      bloc.emitEvent(new WineProfileEventFetchProfile(false));
    }
  }, [bloc]);

  if (state?.fetchProfile === EventState.success) {
    return <Match product={product} wineProfile={state.profile?.wineProfile} />;
  }
  const hasFailed = state?.fetchProfile === EventState.failure;
  // Reserves the height of the loaded content, to prevent a layout shift.
  return (
    <FixedHeightShelf
      placeholder={<Match product={product} wineProfile={noOpinions} isPlaceholder />}
    >
      {hasFailed ? <ErrorText onTap={fetch} /> : <ShimmerWineWheel />}
    </FixedHeightShelf>
  );
}

function Match({
  product,
  wineProfile,
  isPlaceholder = false,
}: {
  product: Product;
  wineProfile: WineProfile | undefined;
  /** Set to reserve the space of the wine wheel without drawing it. */
  isPlaceholder?: boolean;
}) {
  const isTablet = useIsTablet();
  const theme = useTheme();
  const size = Math.min(1, (useWindowDimensions().width - margins) / wheelWidth);
  const style = WineStyleService.instance().styleFromParam(product.wineStyle);
  const color = AppColors.colorByStyle[style] ?? theme.colors.background;
  const wheel = isPlaceholder ? (
    <View style={{ width: wheelWidth * size, height: wheelWidth * size }} />
  ) : (
    <WineWheel
      wineProfile={wineProfile}
      size={size}
      enableInteraction={false}
      isDecoration
      showHighlight
      wineStyle={style}
      fillStyle={!wineProfile}
      score={product.recommendationScore}
      likeThis={product.likeThisEnum}
    />
  );
  const words = (
    <View style={[styles.words, isTablet && styles.beside]}>
      <AppText role="displaySmall">{matchSentence(product, wineProfile)}</AppText>
      {product.likeThisEnum === LikeThis.Maybe && (
        <AppText role="headlineMedium">{texts.maybe}</AppText>
      )}
      <AppText>{styleDescription(style)}</AppText>
    </View>
  );
  if (isTablet) {
    return (
      <View style={styles.row}>
        {wheel}
        {words}
      </View>
    );
  }
  return (
    <View>
      <View style={styles.centred}>
        {wheel}
        <AppIcon name="upArrow" color={color} />
      </View>
      <Separator color={color} />
      {words}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  centred: { alignItems: 'center', gap: 24 },
  words: { gap: 16, paddingTop: 8 },
  beside: { flex: 1 },
});
