import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useRef, useState } from 'react';
import { WallPostEventFetchReplies } from '../blocs/events/bloc_wall_post_event';
import { WallPostBloc } from '../blocs/wall_post_bloc';
import type { WallPost } from '../model/wall_posts/wall_post';
import { PostCache } from '../blocs/wall/post_cache';
import { DraftRepliesSingleton } from '../services/draft_replies';
import { afterFrame } from '../shared/after_frame';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { threadTexts as texts } from '../strings/uk/wall_post_texts';
import { ReplyBar } from '../widgets/comment/reply_bar';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ShimmerReviews } from '../widgets/shimmer/shimmer_reviews';
import { KeyboardAvoidingPage } from '../widgets/ui_library/page/keyboard_avoiding_page';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { PageScrollView } from '../widgets/ui_library/page/page_scroll';
import { ThreadPost } from '../widgets/wall_posts/thread_post';
import { WallPostEventListener } from '../widgets/wall_posts/wall_post_event_listener';

interface RepliesPageProps extends Closable {
  postId: number;
  /** The bloc of the wall that has opened the thread. `undefined` if a link has opened it. */
  bloc?: WallPostBloc;
  /** The first post of the thread, if the wall has loaded it. */
  post?: WallPost;
  autoPlayVideo?: boolean;
  /** Set to focus the field for the reply, which opens the keyboard. */
  isReplying?: boolean;
}

/** Shows a post with its replies, and a field to write a reply. */
export const RepliesPage = ({ bloc, ...thread }: RepliesPageProps) =>
  bloc ? <Thread bloc={bloc} {...thread} /> : <LinkedThread {...thread} />;

function LinkedThread(thread: RepliesPageProps) {
  const bloc = useOwnedBloc(() => new WallPostBloc());
  return <Thread {...thread} bloc={bloc} />;
}

function Thread({
  bloc,
  postId,
  post,
  autoPlayVideo = false,
  isReplying = false,
  close,
}: RepliesPageProps & { bloc: WallPostBloc }) {
  usePageAnalytics({ pageName: 'replies' });
  const { version } = useBlocState(bloc);
  const fetch = useCallback(
    () => bloc.emitEvent(new WallPostEventFetchReplies(postId)),
    [bloc, postId],
  );
  useEffect(fetch, [fetch]);
  // True if the first post of the thread was deleted, even on another page.
  const isDeleted = PostCache.instance().isDeleted(postId);
  // True if the customer had already deleted the thread when this page opened, such as from an old notification. The
  // page then stays open, and says that there are no replies.
  const [wasDeleted] = useState(isDeleted);
  useEffect(() => {
    // Wait one frame before closing the page: it first has to show the message that the post was deleted.
    if (isDeleted && !wasDeleted) afterFrame(close);
  }, [close, isDeleted, wasDeleted]);
  const [hasDraft] = useState(
    () => DraftRepliesSingleton.instance().fetchDraft(postId) !== undefined,
  );
  const { thread } = bloc;
  // False while the bloc contains another thread, or none yet.
  const isLoaded = thread.postId === postId;
  const replies = isLoaded ? thread.replies.value : undefined;
  const rootPost = post ?? replies?.rootPost;
  const list = useRef<FlashListRef<unknown>>(null);
  const shownBeforeReply = useRef<typeof replies>(undefined);
  useEffect(() => {
    // After the customer has replied, wait for the reloaded thread. Then scroll to its end, where the new reply is.
    if (!shownBeforeReply.current || replies === shownBeforeReply.current) return;
    shownBeforeReply.current = undefined;
    list.current?.scrollToEnd({ animated: true });
  }, [replies]);
  const renderReply = useCallback(
    (reply: WallPost) => <ThreadPost post={reply} bloc={bloc} parentPost={rootPost} />,
    [bloc, rootPost],
  );
  return (
    <KeyboardAvoidingPage>
      <WallPostEventListener bloc={bloc} onReload={fetch} isThread>
        <ListPage
          title={texts.title}
          listRef={list}
          list={{
            items: replies?.threadPosts,
            // Report a failure only if no thread is visible. Otherwise, the list would add a `ListEnd` below the
            // thread. This row reloads the thread as soon as it is mounted, so each failure would cause the next
            // request.
            hasFailed: isLoaded && !replies && thread.replies.hasFailed,
            hasMore: false,
          }}
          version={version}
          onLoad={fetch}
          renderItem={renderReply}
          keyOf={({ id }, index) => String(id ?? `reply ${index}`)}
          renderScrollComponent={PageScrollView}
          // Don't let iOS add space for the keyboard: `KeyboardAvoidingPage` already ends above it.
          overrideProps={{ automaticallyAdjustKeyboardInsets: false }}
          keyboardShouldPersistTaps="handled"
          header={
            rootPost && (
              <ThreadPost
                post={rootPost}
                bloc={bloc}
                autoPlayVideo={autoPlayVideo && !isReplying && !hasDraft}
              />
            )
          }
          skeleton={<ShimmerReviews count={10} />}
          errorMessage={texts.nothing}
          emptyView={null}
          footer={
            replies?.rootPost && (
              <ReplyBar
                bloc={bloc}
                post={replies.rootPost}
                isReplying={isReplying}
                onReplied={(wasSentEarlier) => {
                  shownBeforeReply.current = replies;
                  if (wasSentEarlier) fetch();
                }}
              />
            )
          }
        />
      </WallPostEventListener>
    </KeyboardAvoidingPage>
  );
}
