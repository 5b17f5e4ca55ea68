import { StyleSheet, View } from 'react-native';
import type { Group } from '../../model/groups/group';
import { groupTexts as texts } from '../../strings/uk/group_texts';
import { fillCount } from '../../shared/fill';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';
import { JoinGroupButton } from './join_group_button';
import { useMemberCount } from './use_member_count';

const gap = 8;

/** The numbers of members and posts of a group, with the join button. */
export function GroupDetailBreakdown({ group }: { group: Group }) {
  // Prevents a double tap on a group's card from joining the group. The first tap opens this page, and the second one
  // could hit the "Join" button.
  useDoubleTapGuard();
  const isStacked = useHasLargeText();
  return (
    <View style={[styles.row, isStacked && styles.stack]}>
      <View style={[styles.counts, !isStacked && styles.twoThirds]}>
        <Count text={texts.members} count={useMemberCount(group)} />
        <Count text={texts.posts} count={group.formattedPostCount} />
      </View>
      <View style={!isStacked && styles.third}>
        <JoinGroupButton group={group} path="group_detail_page" />
      </View>
    </View>
  );
}

function Count({ text, count }: { text: string; count: string }) {
  const label = fillCount(text, count === '1' ? 1 : undefined);
  return (
    <View style={styles.count} accessible aria-label={`${label} ${count}`}>
      <NarrowTextBounds share={useHasLargeText() ? 1 / 2 : 1 / 3} margins={gap}>
        <AutoSizeText role="titleSmall">{count}</AutoSizeText>
        <AppText>{label}</AppText>
      </NarrowTextBounds>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap, paddingVertical: 16 },
  stack: { flexDirection: 'column', alignItems: 'stretch' },
  counts: { flexDirection: 'row' },
  twoThirds: { flex: 2 },
  third: { flex: 1 },
  count: { flex: 1, alignItems: 'center' },
});
