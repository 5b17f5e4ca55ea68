import type { WallPost } from '../model/wall_posts/wall_post';
import { WallPostOrder } from '../model/wall_posts/wall_post_order';
import { WallPostType } from '../model/wall_posts/wall_post_type';
import { WallService } from '../services/wall_service';
import { cancelEvents } from '../shared/event_origin';
import { noResponse } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AuthenticationEventRequestReauth } from './events/bloc_auth_event';
import {
  WallPostEventDeletePost,
  WallPostEventEditPost,
  WallPostEventFetch,
  WallPostEventFetchReplies,
  WallPostEventGetLikes,
  WallPostEventPostToWall,
  WallPostEventReportPost,
  WallPostEventToggleFavourite,
  WallPostEventToggleLikeStatus,
  WallPostEventTogglePinned,
  WallPostEventToggleSubscribeStatus,
} from './events/bloc_wall_post_event';
import { WallPostBloc } from './wall_post_bloc';

afterEach(() => void jest.useRealTimers());

const emma = { wallPostType: WallPostType.customer, urlString: 'emma-harding' };
const wallCall = 'GET newwall/customer/emma-harding';

/** Opens the signed-in customer's own wall. Loads its first page, unless `isLoaded` is false. */
async function ownWall({ isLoaded = true } = {}) {
  const shop = await localShop();
  const bloc = new WallPostBloc();
  const { posts } = bloc.wall;
  const fetch = (page: object = {}) =>
    statesAfter(bloc, new WallPostEventFetch({ ...emma, ...page }));
  if (isLoaded) await fetch();
  const find = (words: string) =>
    posts.items!.find(({ comment = '' }) => comment.includes(words)) as WallPost;
  return { ...shop, bloc, posts, fetch, find };
}

const idsOf = (posts: readonly WallPost[] = []) => posts.map(({ id }) => id);

test('loads a wall page by page, and drops responses that a reload or a new filter has made stale', async () => {
  const { calls, fetch, holdResponses, posts } = await ownWall();
  const first = posts.items!;
  const release = holdResponses(wallCall);
  const next = { lastPost: first.at(-1) };
  await fetch(next);
  // The list requests the next page whenever its last row is mounted, so it can request the same page twice.
  await fetch(next);
  expect(calls).toHaveLength(2);
  await fetch({ restart: true });
  expect(posts.items).toBe(first);
  await fetch({ restart: true, filter: 'OWN' });
  expect(posts.items).toBeUndefined();
  await release(2);
  await release(1);
  await release(0);
  expect(posts.items!.length).toBeGreaterThan(0);
  expect(posts.items!.every(({ posterUrl }) => posterUrl === 'emma-harding')).toBe(true);

  await fetch({ restart: true, orderBy: WallPostOrder.newest });
  expect(calls.at(-1)).toMatch(/\?orderBy=NEWEST&filter=OWN$/);
  await fetch({ restart: true, filter: 'ALL' });
  expect(calls.at(-1)).toMatch(/\?orderBy=NEWEST&filter$/);
  await release(3);
  await release(4);
  const { postedDate } = posts.items!.at(-1)!;
  await fetch({ lastPost: posts.items!.at(-1) });
  await release(5);
  expect(calls.at(-1)).toContain(`commentActivityTimestamp=${postedDate!.getTime()}&`);
  expect(new Set(idsOf(posts.items)).size).toBe(posts.items!.length);
  expect(posts.items!.length).toBeGreaterThan(30);
});

test('ignores a repeated request for a wall, unless the wall has no posts', async () => {
  const { calls, fetch } = await ownWall();
  await fetch();
  expect(calls).toHaveLength(1);
  await fetch({ restart: true, filter: 'REVIEW' });
  await fetch();
  expect(calls).toHaveLength(3);
});

test('begins with the posts after `lastPost` if the bloc has not loaded any posts yet', async () => {
  const { posts } = await ownWall();
  const shown = posts.items!;
  const next = await ownWall({ isLoaded: false });
  await next.fetch({ lastPost: shown.at(-1) });
  const ids = idsOf(next.posts.items);
  expect(ids.length).toBeGreaterThan(0);
  expect(ids.filter((id) => idsOf(shown).includes(id))).toEqual([]);
});

test('shows the thread that was opened last', async () => {
  const { bloc, find, holdResponses } = await ownWall();
  const [film, birthday] = [find('Picking began'), find('We drove down')];
  const release = holdResponses(`GET wall/${film.id}/replies`);
  await statesAfter(bloc, new WallPostEventFetchReplies(film.id!));
  await statesAfter(bloc, new WallPostEventFetchReplies(birthday.id!));
  await release(0);
  expect(bloc.thread.replies.value?.rootPost).toBe(birthday);
  expect(bloc.thread.replies.value?.threadPosts).toHaveLength(birthday.replyCount!);
});

test('loads the base URL of pictures when a link opens a thread before any wall has loaded', async () => {
  const { bloc, calls } = await ownWall({ isLoaded: false });
  await statesAfter(bloc, new WallPostEventFetchReplies(879_900));
  const { kImagePath } = WallService.instance();
  expect(kImagePath).toMatch(/^\/\/.+\/$/);
  expect(calls).toHaveLength(2);

  // If a later response lacks the base URL, the app must keep the previous one.
  const { responses, fetch } = await ownWall();
  responses[wallCall] = { data: { wallPosts: [] } };
  await fetch({ restart: true });
  expect(WallService.instance().kImagePath).toBe(kImagePath);
});

test('shows each quick tap on "Like" at once, and sends only the first and the latest value', async () => {
  const { bloc, calls, find, holdResponses, shop } = await ownWall();
  const post = find('one very patient photographer');
  const { likes = 0 } = post;
  const release = holdResponses(`POST wall/${post.id}/review-comment`);
  for (const count of [1, 0, 1, 0]) {
    await statesAfter(bloc, new WallPostEventToggleLikeStatus(post));
    expect(post).toMatchObject({ liked: count === 1, likes: likes + count });
  }
  expect(calls.slice(1)).toEqual([`POST wall/${post.id}/review-comment?like=true`]);
  await release(0);
  await release(1);
  expect(calls.slice(2)).toEqual([`POST wall/${post.id}/review-comment?like=false`]);
  expect(shop.shop.walls.find(post.id!)!.likedBy.size).toBe(likes);
});

test('keeps showing a like while it is being saved, even if the post or its list of likes is reloaded', async () => {
  const { responses, bloc, fetch, find, ownResponse } = await ownWall();
  const post = find('one very patient photographer');
  let respond = () => {};
  responses[`POST wall/${post.id}/review-comment`] = async (request) => {
    await new Promise<void>((resolve) => (respond = resolve));
    return (await ownResponse(request)) as ScriptedResponse;
  };
  const likers = async () =>
    (await statesAfter(new WallPostBloc(), new WallPostEventGetLikes(post))).at(-1)!.likers!;
  await statesAfter(bloc, new WallPostEventToggleLikeStatus(post));
  // The reloaded wall and thread don't include the like yet.
  await fetch({ restart: true });
  await statesAfter(bloc, new WallPostEventFetchReplies(post.id!));
  expect(post.liked).toBe(true);
  expect((await likers()).map(({ urlString }) => urlString)).toContain('emma-harding');
  expect(await likers()).toHaveLength(post.likes!);
  await statesAfter(bloc, new WallPostEventToggleLikeStatus(post));
  expect(await likers()).toHaveLength(post.likes!);
  respond();
  await settled();
  expect(await likers()).toHaveLength(post.likes!);
  respond();
  await settled();
  expect(await likers()).toHaveLength(post.likes!);
});

test('rolls back a failed like, and resends it on "Retry"', async () => {
  const { responses, bloc, find } = await ownWall();
  const post = find('one very patient photographer');
  const call = `POST wall/${post.id}/review-comment`;
  // A captive portal responds to every request with its own page.
  responses[call] = { body: '<html>' };
  jest.useFakeTimers();
  const event = new WallPostEventToggleLikeStatus(post);
  const states = await statesAfter(bloc, event);
  expect(states.at(-1)!.hasNetworkFailure).toBe(true);
  expect(post).toMatchObject({ liked: false, likes: 7 });
  delete responses[call];
  await statesAfter(bloc, event);
  expect(post).toMatchObject({ liked: true, likes: 8 });
});

test.each([
  ['the response to the deletion is lost', 'lost'],
  ['the phone resends the deletion', 'lostSilently'],
])(
  'hides a deleted post, even if the wall was reloading during the deletion and %s',
  async (_, fault) => {
    const { bloc, control, fetch, find, holdResponses, posts, reports } = await ownWall();
    await control('fault', { method: 'DELETE', path: 'wall/remove_wall_post', fault });
    const post = find('We drove down');
    const release = holdResponses(wallCall);
    await fetch({ restart: true });
    const states = await statesAfter(bloc, new WallPostEventDeletePost(post));
    expect(states.at(-1)!.postDeleted).toBe(true);
    expect(reports).toEqual([]);
    await release(0);
    expect(idsOf(posts.items)).not.toContain(post.id);
  },
);

test('deletes a post from all walls on "Retry" after its page was closed', async () => {
  const { responses, bloc, find, reports, shop } = await ownWall();
  const post = find('We drove down');
  const other = new WallPostBloc();
  await statesAfter(other, new WallPostEventFetch(emma));
  responses['DELETE wall/remove_wall_post'] = noResponse;
  jest.useFakeTimers();
  const event = new WallPostEventDeletePost(post);
  await statesAfter(bloc, event);
  expect(reports).toHaveLength(1);
  bloc.dispose();
  jest.spyOn(console, 'log').mockImplementation();
  delete responses['DELETE wall/remove_wall_post'];
  bloc.emitEvent(event);
  await settled();
  expect(shop.shop.walls.find(post.id!)).toBeUndefined();
  expect(idsOf(other.wall.posts.items)).not.toContain(post.id);
});

test.each([
  [
    'the back end refuses every request',
    { status: 503, body: '{"metaData":{"responseCode":503}}' },
  ],
  ['a proxy responds with 404', { status: 404, body: '<h1>Not found</h1>' }],
])('keeps a post on the wall if its deletion fails because %s', async (_, response) => {
  const { responses, bloc, fetch, find, posts, reports } = await ownWall();
  const post = find('We drove down');
  responses['DELETE wall/remove_wall_post'] = response;
  responses[`GET wall/${post.id}/replies`] = response;
  jest.useFakeTimers();
  const states = await statesAfter(bloc, new WallPostEventDeletePost(post));
  expect(states.at(-1)).toMatchObject({ hasNetworkFailure: true, postDeleted: false });
  expect(reports).toHaveLength(1);
  responses[wallCall] = response;
  await fetch({ restart: true });
  expect(idsOf(posts.items)).toContain(post.id);
});

test('moves a pinned post to the top, and reloads its wall once', async () => {
  const { bloc, calls, find, posts } = await ownWall();
  const post = find('cellar clear-out');
  const states = await statesAfter(bloc, new WallPostEventTogglePinned(post));
  await settled();
  expect(states[0]!.isPinned).toBe(true);
  expect(idsOf(posts.items).slice(0, 2)).toContain(post.id);
  expect(calls.filter((call) => call.startsWith(wallCall))).toHaveLength(2);
  expect(new Set(idsOf(posts.items)).size).toBe(posts.items!.length);
});

test('opens no password prompt after pinning a post if the customer has cancelled one during the request', async () => {
  const { responses, bloc, control, find, ownResponse, reports } = await ownWall();
  responses['POST wall/wall_post_set_pinned'] = async (request) => {
    const response = await ownResponse(request);
    await control('expire');
    cancelEvents();
    return response;
  };
  jest.useFakeTimers();
  await statesAfter(bloc, new WallPostEventTogglePinned(find('cellar clear-out')));
  expect(reports).toEqual([]);
});

test.each([
  ['isFavourite', 'favourite', 'wall_post_set_favourite', WallPostEventToggleFavourite],
  ['isUnsubscribed', 'unsubscribed', 'wall_post_unsubscribe', WallPostEventToggleSubscribeStatus],
] as const)(
  'shows the new value of `%s` without an error, even if the response to the change is lost',
  async (outcome, flag, call, Event) => {
    const { bloc, control, fetch, find, reports } = await ownWall();
    const post = find('We drove down');
    for (const value of [true, false, true]) {
      await control('fault', { method: 'POST', path: `wall/${call}`, fault: 'lost' });
      const states = await statesAfter(bloc, new Event(post));
      expect(states.at(-1)![outcome]).toBe(value);
      await fetch({ restart: true });
      expect(post[flag]).toBe(value);
    }
    expect(reports).toEqual([]);
  },
);

test('shows an edited text only after the edit was saved', async () => {
  const { responses, bloc, control, fetch, find, reports } = await ownWall();
  const post = find('We drove down');
  const previous = post.comment;
  const text = 'I <3 wine -> <b>buy</b> it &amp; smile';
  const edit = new WallPostEventEditPost(post, text);
  responses['PUT wall/edit_wall_post'] = { status: 403 };
  const states = await statesAfter(bloc, edit);
  expect(states.map(({ isPosting }) => isPosting)).toEqual([true, false]);
  expect(post.comment).toBe(previous);
  delete responses['PUT wall/edit_wall_post'];
  expect((await statesAfter(bloc, edit)).at(-1)).toMatchObject({ event: edit, postEdited: true });
  expect(post.formattedComment).toBe(text);
  await fetch({ restart: true });
  expect(post.formattedComment).toBe(text);

  // If the session has expired, the app must prompt for the password: signing out would discard the edited text.
  await control('expire');
  reports.length = 0;
  await statesAfter(bloc, new WallPostEventEditPost(post, 'Again'));
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
});

test('queues the changes of a post, and sends a repeated deletion only once', async () => {
  const { bloc, calls, fetch, find, holdResponses, shop } = await ownWall();
  const post = find('Picking began');
  const { replyCount = 0 } = post;
  await statesAfter(bloc, new WallPostEventFetchReplies(post.id!));
  const reply = bloc.thread.replies.value!.threadPosts!.find((each) => each.delete)!;
  const releaseEdit = holdResponses('PUT wall/edit_wall_post');
  const releaseDeletion = holdResponses('DELETE wall/remove_wall_post');
  for (const text of ['We drove.', 'We flew.']) {
    await statesAfter(bloc, new WallPostEventEditPost(reply, text));
  }
  await releaseEdit(0);
  await releaseEdit(1);
  expect(reply.comment).toBe('We flew.');
  expect(shop.shop.walls.find(reply.id!)!.comment).toBe('We flew.');

  calls.length = 0;
  const deletion = () => statesAfter(bloc, new WallPostEventDeletePost(reply, post));
  await deletion();
  await deletion();
  expect(calls).toHaveLength(1);
  // The reloaded wall no longer counts the deleted reply, so the app must not subtract it a second time.
  await fetch({ restart: true });
  await releaseDeletion(0);
  expect(calls.filter((call) => call.startsWith('DELETE'))).toHaveLength(1);
  expect(post.replyCount).toBe(replyCount - 1);
});

test('ignores a second report of a post while the first is in flight', async () => {
  const { bloc, calls, find, holdResponses } = await ownWall();
  const post = find('We drove down');
  const release = holdResponses('POST wall/wall_post_report_spam');
  const other = new WallPostBloc();
  const states = [bloc, other].map((each) => statesAfter(each, new WallPostEventReportPost(post)));
  await Promise.all(states);
  await release(0);
  expect(bloc.state.latest!.reportSuccess).toBe(true);
  expect(other.state.latest!.reportSuccess).toBe(false);
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(1);
});

test('counts a reply only once if the wall is reloaded while the reply is in flight', async () => {
  const { bloc, fetch, find, holdResponses } = await ownWall();
  const post = find('Picking began');
  const { replyCount = 0 } = post;
  const release = holdResponses('POST wall/customer/emma-harding/post-comment');
  const reply = { ...emma, comment: 'Already?', parentPost: post };
  await statesAfter(bloc, new WallPostEventPostToWall(reply));
  await fetch({ restart: true });
  await release(0);
  expect(post.replyCount).toBe(replyCount + 1);
});
