import { useEffect, useReducer, useState } from 'react';
import { WallPostEventFetch, WallPostEventPostToWall } from '../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../blocs/wall_post_bloc';
import type { MediaKind } from '../platform/photo_picker';
import { PostDrafts } from '../services/post_drafts';
import type { Wall } from '../services/wall_service';
import { useBlocState } from '../shared/bloc_hooks';
import { reportError } from '../shared/error_reporter';
import type { Closable } from '../shared/navigation/page_route';
import { composerTexts as texts } from '../strings/uk/wall_post_texts';
import { ComposerFrame } from '../widgets/comment/composer_frame';
import { MediaButtons } from '../widgets/comment/media_buttons';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { usePosting } from '../widgets/wall_posts/use_posting';

/** Lets the customer write a post for a wall. Closes with `true` once the whole text is published. */
export function NewPostPage({
  bloc,
  wall,
  close,
}: {
  /** The bloc of the view that will show the post. */
  bloc: WallPostBloc;
  wall: Wall;
} & Closable<boolean>) {
  usePageAnalytics({ pageName: 'post_comment' });
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  const [picking, setPicking] = useState<MediaKind>();
  // Render again after "Retry" in an error dialog has published the post. Its draft was deleted, so the text has to
  // disappear.
  useBlocState(bloc);
  const drafts = PostDrafts.instance();
  const draft = drafts.find(wall);
  useEffect(() => {
    PostDrafts.instance().recover().then(refresh, reportError);
  }, []);
  const { isPosting, post } = usePosting(bloc, {
    destination: wall,
    onDone(wasSentEarlier) {
      // If the customer has closed and reopened this page while the post was in flight, reload the wall. It may have
      // loaded without the post.
      if (wasSentEarlier) bloc.emitEvent(new WallPostEventFetch({ ...wall, restart: true }));
      // Keep the page open if the customer has changed the text while the post was in flight. The whole text then stays
      // in the draft.
      const isClosing = drafts.find(wall).comment === '';
      if (isClosing) close(true);
      else refresh();
      return isClosing;
    },
  });

  const pick = async (kind: MediaKind) => {
    setPicking(kind);
    try {
      await drafts.pick(wall, kind);
    } catch (error) {
      reportError(error);
      showSnackBar(texts.unreadableFile);
    } finally {
      setPicking(undefined);
      refresh();
    }
  };
  const leave = () => {
    // "Close" removes the photos and the film from the draft: there is no other way to remove them. The text stays.
    if (!isPosting) drafts.dropMedia(wall);
    close(false);
  };
  return (
    <ComposerFrame
      title={texts.newPost}
      hint={texts.hint}
      text={draft.comment}
      onChangeText={(comment) => {
        drafts.write(wall, comment);
        refresh();
      }}
      media={
        <MediaButtons
          draft={draft}
          picking={picking}
          disabled={isPosting}
          onPick={(kind) => void pick(kind)}
        />
      }
      label={texts.post}
      eventName="post_comment"
      canSend={draft.comment !== '' && !picking}
      isSending={isPosting}
      onSend={() => post(new WallPostEventPostToWall({ ...wall, ...draft }))}
      onClose={leave}
    />
  );
}
