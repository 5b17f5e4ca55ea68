import { FriendsEventFetch, FriendsEventFetchType } from '../../blocs/events/bloc_friends_event';
import type { FriendsBloc } from '../../blocs/friends_bloc';
import { HeapService } from '../../services/heap_service';
import { friendsTexts as texts } from '../../strings/uk/friends_texts';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';

const items = [
  FriendsEventFetchType.CustomersIFollow,
  FriendsEventFetchType.CustomersWhoFollowMe,
  FriendsEventFetchType.WinemakersIFollow,
].map((value) => ({ value, text: texts.lists[value] ?? '' }));

/** Chooses the list that the page shows: followed customers, followers or followed winemakers. */
export const MyFriendsFilter = ({ bloc }: { bloc: FriendsBloc }) => (
  <CustomDropdownButton
    label={texts.filter}
    value={bloc.type}
    items={items}
    onChanged={(type) => {
      HeapService.instance().track('change_my_friends_filter', {
        properties: () => ({ selected_item: texts.lists[type] }),
      });
      bloc.emitEvent(new FriendsEventFetch(type));
    }}
  />
);
