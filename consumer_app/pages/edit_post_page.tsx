import { useRef, useState } from 'react';
import { WallPostEventEditPost } from '../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../blocs/wall_post_bloc';
import type { WallPost } from '../model/wall_posts/wall_post';
import type { Closable } from '../shared/navigation/page_route';
import { composerTexts as texts } from '../strings/uk/wall_post_texts';
import { ComposerFrame } from '../widgets/comment/composer_frame';
import { editableText } from '../widgets/linkify/linkify';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { usePosting } from '../widgets/wall_posts/use_posting';

/** Edits the text of a post or a reply. Closes with `true` once it has been saved. */
export function EditPostPage({
  bloc,
  post,
  close,
}: { bloc: WallPostBloc; post: WallPost } & Closable<boolean>) {
  usePageAnalytics({ pageName: 'edit_comment' });
  const [text, setText] = useState(() => editableText(post.comment));
  const [hasChanged, setHasChanged] = useState(false);
  const sentText = useRef<string>(undefined);
  const posting = usePosting(bloc, {
    onDone() {
      // Keep the page open if the customer has changed the text while the edit was in flight.
      const isClosing = text === sentText.current;
      if (isClosing) close(true);
      return isClosing;
    },
  });
  return (
    <ComposerFrame
      title={texts.editedPost}
      hint={texts.editHint}
      text={text}
      onChangeText={(changed) => {
        setText(changed);
        setHasChanged(true);
      }}
      label={texts.done}
      eventName="edit_comment"
      canSend={hasChanged && text !== ''}
      isSending={posting.isPosting}
      onSend={() => {
        sentText.current = text;
        posting.post(new WallPostEventEditPost(post, text));
      }}
      onClose={() => close(false)}
    />
  );
}
