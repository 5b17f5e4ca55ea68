import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import {
  RecommendedEventFetch,
  RecommendedEventFilterChange,
} from '../../blocs/events/bloc_recommended_event';
import type { RecommendedBloc } from '../../blocs/recommended_bloc';
import type { FilterValue } from '../../model/search/filter';
import { systemBack } from '../../platform/system_back';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { successGreen } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { FilterGroup } from '../search/filter_group';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { PaddedElement } from '../ui_library/page/padded_element';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';

/** Filters the recommended wines by colour or style. */
export function RecommendedWinesFilter({ bloc }: { bloc: RecommendedBloc }) {
  const switcher = useSwitcher();
  const window = useWindowDimensions();
  const { state } = useBlocState(bloc);
  const [savedSelection] = useState(() =>
    bloc.filterList.filter((row) => typeof row !== 'string').find(({ selected }) => selected),
  );

  const leave = () => {
    bloc.emitEvent(new RecommendedEventFetch({ reset: true }));
    switcher?.pop();
  };
  const cancel = () => {
    // Restore the filter that was selected when this page opened. Deselect all filters first: the event for a selected
    // filter would deselect it.
    bloc.emitEvent(new RecommendedEventFilterChange());
    if (savedSelection) bloc.emitEvent(new RecommendedEventFilterChange(savedSelection));
    leave();
  };
  useBackAction(cancel);

  const change = (value: FilterValue) => {
    HeapService.instance().track('help_me_choose_change_filter', {
      properties: () => ({ filter: value.formattedValue }),
    });
    bloc.emitEvent(new RecommendedEventFilterChange(value));
  };

  if (state?.isFetching ?? true) {
    return <FetchingIndicator height={0.5625 * window.height} />;
  }
  return (
    <PaddedElement>
      <PressableSurface role="button" onPress={cancel} style={styles.cancel}>
        <AppText>{strings.shared.cancel}</AppText>
      </PressableSurface>
      {bloc.filterList.map((row) =>
        typeof row === 'string' ? (
          <AppText key={row} role="headlineMedium" isHeading style={styles.heading}>
            {row}
          </AppText>
        ) : (
          <FilterGroup
            key={row.value}
            title={row.formattedValue}
            values={[row]}
            isSelected={row.selected}
            onChanged={change}
          />
        ),
      )}
      <CustomButton
        type={ButtonType.primary}
        color={successGreen}
        eventName="apply_help_me_choose_filters"
        onPressed={leave}
        style={styles.apply}
      >
        {texts.applyFilters}
      </CustomButton>
    </PaddedElement>
  );
}

/** Calls `action` instead of the system's back action, unless another page or dialog is open on top of this sheet. */
function useBackAction(action: () => void): void {
  const navigation = useNavigation();
  const latest = useRef(action);
  useEffect(() => {
    latest.current = action;
  });
  useEffect(
    () =>
      systemBack.listen(() => {
        const isFocused = navigation.isFocused();
        if (isFocused) latest.current();
        return isFocused;
      }),
    [navigation],
  );
}

const styles = StyleSheet.create({
  cancel: { minHeight: 44, marginBottom: 8, alignItems: 'flex-end', justifyContent: 'center' },
  heading: { fontSize: 16, paddingVertical: 8 },
  apply: { marginVertical: 16 },
});
