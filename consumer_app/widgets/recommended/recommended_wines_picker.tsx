import { useEffect, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { RecommendedEventFetch } from '../../blocs/events/bloc_recommended_event';
import type { RecommendedBloc } from '../../blocs/recommended_bloc';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { useIsTablet } from '../../shared/theme_context';
import { basketBlocProvider } from '../../top_level_providers';
import { useSheetFrame } from '../sheet/sheet_frame';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { PaddedElement } from '../ui_library/page/padded_element';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { PickedWinesTitle } from './picked_wines_title';
import { RecommendedWinesFilter } from './recommended_wines_filter';
import { RecommendedWinesReady } from './recommended_wines_ready';
import { WinesToPick } from './wines_to_pick';

const tabletHeight = 335;
const phoneHeightShare = 0.5625;

export function RecommendedWinesPicker({ bloc }: { bloc: RecommendedBloc }) {
  const basketBloc = useProvider(basketBlocProvider);
  const switcher = useSwitcher();
  const frame = useSheetFrame();
  const window = useWindowDimensions();
  const isTablet = useIsTablet();
  const [height, setHeight] = useState(isTablet ? tabletHeight : phoneHeightShare * window.height);
  const { state } = useBlocState(bloc);
  const { products = [], selectedCategory, selectedStyle } = bloc;
  const fetch = (reset: boolean) => bloc.emitEvent(new RecommendedEventFetch({ reset }));
  useEffect(() => bloc.emitEvent(new RecommendedEventFetch({ reset: false })), [bloc]);

  const showFilters = () => {
    switcher?.push(() => <RecommendedWinesFilter bloc={bloc} />);
    fetch(true);
  };
  const showReady = () => {
    const { cart } = basketBloc;
    if (!cart) return;
    switcher?.push(() => (
      <RecommendedWinesReady bloc={bloc} cart={cart} onViewBasket={() => frame?.close()} />
    ));
  };

  const content = () => {
    if (products.length > 0) {
      return <WinesToPick list={bloc.list} onLoad={() => fetch(false)} />;
    }
    if (state?.hasNetworkFailure) return <ErrorText onTap={() => fetch(true)} />;
    return (
      <View style={styles.empty}>
        <AppText style={styles.emptyText}>{texts.noRecommendations}</AppText>
      </View>
    );
  };

  // Keep `PickedWinesTitle` mounted while the wines load, because it also detects when the case is full.
  const isLoading = products.length === 0 && (state?.isFetching ?? true);
  return (
    <View
      style={[styles.box, isLoading && { height }]}
      onLayout={({ nativeEvent }) => !isLoading && setHeight(nativeEvent.layout.height)}
    >
      <PaddedElement style={styles.header}>
        <PickedWinesTitle basketBloc={basketBloc} onCaseFull={showReady} />
        <CustomButton
          type={ButtonType.secondary}
          size={ButtonSize.small}
          color={brandBlue}
          applied={(selectedCategory ?? selectedStyle) !== undefined}
          eventName="help_me_choose_show_filter"
          onPressed={showFilters}
        >
          {texts.filter}
        </CustomButton>
      </PaddedElement>
      {isLoading ? <FetchingIndicator /> : content()}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingBottom: 16 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingBottom: 8,
  },
  empty: { height: 300, justifyContent: 'center', paddingHorizontal: 48 },
  emptyText: { textAlign: 'center' },
});
