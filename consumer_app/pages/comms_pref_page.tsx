import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { CommsPrefBloc } from '../blocs/comms_pref_bloc';
import { keyOf, wantedMessagesProvider } from '../blocs/comms_pref/wanted_messages';
import {
  CommsPrefEventFetch,
  CommsPrefEventToggle,
  CommsPrefEventToggleAll,
} from '../blocs/events/bloc_comms_pref_event';
import type { CommunicationPreference } from '../model/communication_preferences/communication_preference';
import { HeapService } from '../services/heap_service';
import { brandBlue } from '../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { useProvider } from '../shared/provider_container';
import { preferencesTexts as texts } from '../strings/uk/account_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { useSharedToggle } from '../widgets/ui_library/buttons/use_shared_toggle';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { PaddedElement } from '../widgets/ui_library/page/padded_element';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { CustomListHeader } from '../widgets/ui_library/rows/custom_list_header';
import { SwitchTile } from '../widgets/ui_library/rows/switch_tile';

/** The customer's settings for marketing messages. */
export function CommsPrefPage() {
  usePageAnalytics({
    pageName: 'comms_pref',
    viewEvent: 'view_comms_pref_page',
    sharesTimer: true,
  });
  const bloc = useOwnedBloc(
    () => new CommsPrefBloc(),
    () => new CommsPrefEventFetch(),
  );
  useBlocState(bloc);
  return (
    <ScrollPage title={texts.title} isPadded={false}>
      <LoadableView
        data={bloc.preferences}
        skeleton={<FetchingIndicator />}
        onRetry={() => bloc.emitEvent(new CommsPrefEventFetch())}
      >
        {(preferences) => (
          <>
            {preferences.map((row, index) => (
              <Fragment key={index}>
                <PreferenceRows bloc={bloc} row={row} />
              </Fragment>
            ))}
            <PaddedElement style={styles.buttons}>
              <ButtonForAll bloc={bloc} active />
              <ButtonForAll bloc={bloc} active={false} />
            </PaddedElement>
          </>
        )}
      </LoadableView>
    </ScrollPage>
  );
}

/** The toggles for one kind of message: one for each channel, such as email. */
function PreferenceRows({ bloc, row }: { bloc: CommsPrefBloc; row: CommunicationPreference[] }) {
  const kind = row[0]?.communicationPreferenceType?.description;
  return (
    <>
      {kind !== undefined && <CustomListHeader title={kind} />}
      <PaddedElement>
        {row.map((preference) => (
          <PreferenceSwitch key={keyOf(preference)} {...{ bloc, kind, preference }} />
        ))}
      </PaddedElement>
    </>
  );
}

function PreferenceSwitch({
  bloc,
  kind,
  preference,
}: {
  bloc: CommsPrefBloc;
  kind: string | undefined;
  preference: CommunicationPreference;
}) {
  const wantedMessages = useProvider(wantedMessagesProvider);
  const { shown } = useSharedToggle(wantedMessages, keyOf(preference));
  const { friendlyName: channel = '' } = preference.communicationMethod ?? {};
  const toggle = (active: boolean) => {
    HeapService.instance().track('toggle_comm_pref', {
      properties: () => ({ commPref: channel, active: String(active) }),
    });
    bloc.emitEvent(new CommsPrefEventToggle(preference, active));
  };
  return (
    <SwitchTile
      title={channel}
      label={[kind, channel].filter(Boolean).join(': ')}
      value={shown}
      onChanged={toggle}
    />
  );
}

function ButtonForAll({ bloc, active }: { bloc: CommsPrefBloc; active: boolean }) {
  const label = active ? texts.optIn : texts.optOut;
  return (
    <CustomButton
      type={ButtonType.secondary}
      color={brandBlue}
      eventName={active ? 'opt_in_to_all_marketing' : 'opt_out_of_all_marketing'}
      accessibilityLabel={label}
      onPressed={() => bloc.emitEvent(new CommsPrefEventToggleAll(active))}
      isBusy={bloc.isChoosingAll(active)}
    >
      {label}
    </CustomButton>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 16, marginVertical: 16 } });
