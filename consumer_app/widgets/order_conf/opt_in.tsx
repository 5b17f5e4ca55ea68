import { StyleSheet, View } from 'react-native';
import { OrderConfEventToggleCommPref } from '../../blocs/events/bloc_order_conf_event';
import type { CommsPrefGroup } from '../../blocs/order_conf/comms_pref_group';
import type { OrderConfBloc } from '../../blocs/order_conf_bloc';
import { HeapService } from '../../services/heap_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { orderConfTexts as texts } from '../../strings/uk/order_conf_texts';
import { fill } from '../../shared/fill';
import { Separator } from '../ui_library/rows/separator';
import { SwitchTile } from '../ui_library/rows/switch_tile';
import { AppText } from '../ui_library/text/app_text';

/** Returns the kinds of news that the shop currently offers to this customer. */
function groupsOffered(bloc: OrderConfBloc): CommsPrefGroup[] {
  if (!bloc.commsPrefConfig?.enabled) return [];
  return [
    bloc.showFreeSamples && bloc.freeSamplesGroup,
    bloc.showOffers && bloc.offersGroup,
    bloc.showCommunityNews && bloc.communityNewsGroup,
  ].filter((group) => group instanceof Object);
}

/**
 * Asks which kinds of news the customer would like to receive. If there are none to offer, thanks the customer instead.
 */
export function OptIn({ bloc, firstName }: { bloc: OrderConfBloc; firstName: string }) {
  useBlocState(bloc);
  const groups = groupsOffered(bloc);
  if (groups.length === 0) return <Thanks firstName={firstName} />;
  return (
    <View>
      <AppText role="displaySmall" isTitle>
        {fill(texts.stayInTheLoop, { firstName })}
      </AppText>
      <AppText style={styles.explanation}>{texts.selectOptions}</AppText>
      <Separator />
      {groups.map((group) => (
        <View key={group.friendlyName}>
          <PreferenceRow bloc={bloc} group={group} />
          <Separator />
        </View>
      ))}
    </View>
  );
}

export const Thanks = ({ firstName }: { firstName: string }) => (
  <AppText role="displaySmall" isTitle>
    {fill(texts.thanks, { firstName })}
  </AppText>
);

function PreferenceRow({ bloc, group }: { bloc: OrderConfBloc; group: CommsPrefGroup }) {
  const { friendlyName, shown } = group;
  const toggle = (value: boolean) => {
    HeapService.instance().track('toggle_comm_pref_group', {
      properties: () => ({ commPrefGroup: friendlyName, active: String(value) }),
    });
    bloc.emitEvent(new OrderConfEventToggleCommPref(group, value));
  };
  return <SwitchTile title={friendlyName} value={shown} onChanged={toggle} />;
}

const styles = StyleSheet.create({ explanation: { marginVertical: 16 } });
