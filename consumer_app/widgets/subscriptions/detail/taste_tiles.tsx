import { useEffect } from 'react';
import { WineProfileEventFetchProfile } from '../../../blocs/events/bloc_wine_profile_event';
import { wineProfileBlocProvider } from '../../../blocs/wine_profile_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import type { WineProfile } from '../../../model/wine_profile/wine_profile';
import { useBlocState } from '../../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { useProvider } from '../../../shared/provider_container';
import { wineWheelTexts } from '../../../strings/uk/wine_wheel_texts';
import { HeightAdaptingAnimatedSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { SheetScrollView } from '../../sheet/sheet_body';
import { BarSheet } from '../../sheet/bar_sheet';
import { showVariableModalBottomSheetOrDialog } from '../../sheet/variable_height_modal';
import { TrailingIconListTile } from '../../ui_library/rows/trailing_icon_list_tile';
import { WineWheel } from '../../wine_wheel/wine_wheel';
import { WineWheelProfile } from '../../wine_wheel/wine_wheel_profile';
import { wheelWidth } from '../../wine_wheel/wheel_geometry';
import { EditSubscriptionQuantityAndCaseSplit } from '../panels/mix_panel';
import { showPanels } from '../panels/show_panels';
import { TileGroup } from './tiles';

/**
 * Tiles that open the customer's wine profile and, while it can be changed, the mix of wines in their next case.
 * Renders nothing until the profile has loaded.
 */
export function TasteTiles({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse | undefined;
}) {
  const bloc = useProvider(wineProfileBlocProvider);
  useEffect(() => bloc.emitEvent(new WineProfileEventFetchProfile(false)), [bloc]);
  const wineProfile = useBlocState(bloc).state?.profile?.wineProfile;
  if (!wineProfile) return null;
  // The mix can't be changed after the shop has started to assemble the case.
  const canMix = winesResponse && !winesResponse.batchMembership?.batchRun;
  return (
    <TileGroup>
      <WineProfileTile wineProfile={wineProfile} />
      {canMix && <MixYourCaseTile winesResponse={winesResponse} />}
    </TileGroup>
  );
}

const tileHeight = 56;

const WineProfileTile = ({ wineProfile }: { wineProfile: WineProfile }) => (
  <TrailingIconListTile
    title={wineWheelTexts.title}
    trailing={
      <WineWheel
        wineProfile={wineProfile}
        size={tileHeight / wheelWidth}
        enableInteraction={false}
        isDecoration
      />
    }
    eventName="view_wine_profile"
    onTap={() =>
      void showVariableModalBottomSheetOrDialog(() => (
        <HeightAdaptingAnimatedSwitcher builder={() => <WineProfileSheet />} />
      ))
    }
  />
);

function WineProfileSheet() {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <BarSheet closeButton>
      <SheetScrollView contentContainerStyle={{ paddingHorizontal, paddingVertical: 24 }}>
        <WineWheelProfile />
      </SheetScrollView>
    </BarSheet>
  );
}

const MixYourCaseTile = ({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) => (
  <TrailingIconListTile
    title={wineWheelTexts.mixYourCase}
    image="mixYourCase"
    eventName="view_case_split_bottom_sheet"
    onTap={() =>
      void showPanels(winesResponse, () => (
        <EditSubscriptionQuantityAndCaseSplit
          customerSubscription={winesResponse.customerSubscription!}
          offer={winesResponse.subscription}
          editQuantity={false}
        />
      ))
    }
  />
);
