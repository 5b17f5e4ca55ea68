import { View } from 'react-native';
import { joinedGroupsProvider } from '../../blocs/groups/joined_groups';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { Group } from '../../model/groups/group';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { groupTexts as texts } from '../../strings/uk/group_texts';
import { WallInPage } from '../comment/wall_in_page';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';
import { Separator } from '../ui_library/rows/separator';
import { LongText } from '../wall_posts/long_text';
import { parseCustomerText } from '../wall_posts/post_text';

/** A group's description and its wall. Only customers who have joined the group can post. */
export function GroupWall({ group }: { group: Group }) {
  const bloc = useOwnedBloc(() => new WallPostBloc());
  const joined = useProvider(joinedGroupsProvider);
  const { formattedName, urlString = '' } = group;
  const description = parseCustomerText(group.tasterProfileMessage);
  const { isSaving, shown } = useSharedToggle(joined, urlString);
  const isMember = shown && !isSaving;
  return (
    <>
      {(isMember || description.whole.length > 0) && <Separator spacingMultiplier={2} />}
      {description.whole.length > 0 && (
        <View style={{ gap: 16, paddingBottom: 16 }}>
          <LongText text={description} />
        </View>
      )}
      <WallInPage
        bloc={bloc}
        wall={{ wallPostType: WallPostType.group, urlString }}
        title={formattedName}
        prompt={isMember ? texts.prompt : undefined}
        content="activity"
      />
    </>
  );
}
