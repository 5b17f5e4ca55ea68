import { useReducer, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { WallPostEventPostToWall } from '../../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { DraftRepliesSingleton } from '../../services/draft_replies';
import { useBlocState } from '../../shared/bloc_hooks';
import { threadTexts as texts } from '../../strings/uk/wall_post_texts';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { usePosting } from '../wall_posts/use_posting';
import { SendButton } from './send_button';
import { WritingField } from './writing_field';

/** Replies to the first post of a thread. Unsent text is kept as a draft when the page is closed. */
export function ReplyBar({
  bloc,
  post,
  isReplying,
  onReplied,
}: {
  bloc: WallPostBloc;
  post: WallPost;
  /** True if the customer has opened the page by pressing "Reply". */
  isReplying: boolean;
  onReplied: (wasSentEarlier: boolean) => void;
}) {
  const { id = 0, urlString, wallPostType } = post;
  const drafts = DraftRepliesSingleton.instance();
  // Read the draft on every render: once the reply was posted, even by another view, its draft is deleted.
  const text = drafts.fetchDraft(id) ?? '';
  useBlocState(bloc);
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  const [hasInitialFocus] = useState(isReplying || text !== '');
  const destination = urlString !== undefined &&
    wallPostType && { urlString, wallPostType, parentPost: post };
  const posting = usePosting(bloc, {
    destination: destination || undefined,
    onDone(wasSentEarlier) {
      refresh();
      if (!drafts.fetchDraft(id)) Keyboard.dismiss();
      onReplied(wasSentEarlier);
      return false;
    },
  });
  return (
    <BottomBar>
      <WritingField
        maxLines={4}
        autoFocus={hasInitialFocus}
        placeholder={texts.hint}
        value={text}
        onChangeText={(changed) => {
          drafts.saveDraft(id, changed);
          refresh();
        }}
      />
      <View style={styles.row}>
        <SendButton
          label={texts.post}
          eventName="post_comment"
          canSend={text !== '' && Boolean(destination)}
          isSending={posting.isPosting}
          onSend={() =>
            destination &&
            posting.post(new WallPostEventPostToWall({ ...destination, comment: text }))
          }
        />
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'flex-end' } });
