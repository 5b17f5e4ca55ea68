import { View } from 'react-native';
import type { Group } from '../../model/groups/group';
import { linkedRoutes } from '../../routes/linked_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { searchTexts } from '../../strings/uk/search_texts';
import { fill } from '../../shared/fill';
import { BottomRow, CardColumn } from '../product_cards/card_layout';
import { CardTitle } from '../product_cards/card_texts';
import { ItemCard } from '../product_cards/item_card';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { GroupCover } from './group_cover';
import { JoinGroupButton } from './join_group_button';
import { useMemberCount } from './use_member_count';

const { members, posts } = searchTexts;

export function GroupCard({
  group,
  path,
  showJoinButton = true,
  inList = false,
}: {
  group: Group;
  /** The card's location in the app, for analytics. */
  path: string;
  showJoinButton?: boolean;
  /** Adds the page's horizontal padding to the card. Set in lists that have no padding. */
  inList?: boolean;
}) {
  const { formattedName, formattedPostCount, name, urlString = '' } = group;
  const memberCount = useMemberCount(group);
  return (
    <View style={{ marginBottom: 24 }}>
      <ItemCard
        cover={<GroupCover urlString={urlString} />}
        actions={
          <CardColumn
            texts={
              <>
                <CardTitle role="headlineSmall" maxLines={2}>
                  {formattedName}
                </CardTitle>
                <AutoSizeText role="titleMedium">
                  {fill(members, { count: memberCount })}
                </AutoSizeText>
                <AutoSizeText role="titleMedium">
                  {fill(posts, { count: formattedPostCount })}
                </AutoSizeText>
              </>
            }
            bottomRow={
              showJoinButton && (
                <BottomRow control={<JoinGroupButton group={group} path={path} />} />
              )
            }
          />
        }
        label={formattedName}
        onTap={() => void rootNavigator.push(linkedRoutes.group, { urlString })}
        padded={inList}
        eventName="view_group_detail_page"
        eventProperties={() => ({ groupName: name, groupUrl: urlString })}
        hasCardShape
      />
    </View>
  );
}
