import type { WallPost } from '../model/wall_posts/wall_post';
import { WallPostOrder } from '../model/wall_posts/wall_post_order';
import { WallPostType } from '../model/wall_posts/wall_post_type';
import { WallService } from '../services/wall_service';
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
const readWall = 'GET newwall/customer/emma-harding';

/** Emma's own wall, with its first page unless told otherwise. */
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

test('pages follow each other, and one that belongs to an earlier start or question is dropped', async () => {
  const { calls, fetch, hold, posts } = await ownWall();
  const first = posts.items!;
  const answer = hold(readWall);
  const next = { lastPost: first.at(-1) };
  await fetch(next);
  // A row that is built again asks once more.
  await fetch(next);
  expect(calls).toHaveLength(2);
  await fetch({ restart: true });
  expect(posts.items).toBe(first);
  await fetch({ restart: true, filter: 'OWN' });
  expect(posts.items).toBeUndefined();
  await answer(2);
  await answer(1);
  await answer(0);
  expect(posts.items!.length).toBeGreaterThan(0);
  expect(posts.items!.every(({ posterUrl }) => posterUrl === 'emma-harding')).toBe(true);

  await fetch({ restart: true, orderBy: WallPostOrder.newest });
  expect(calls.at(-1)).toMatch(/\?orderBy=NEWEST&filter=OWN$/);
  await fetch({ restart: true, filter: 'ALL' });
  expect(calls.at(-1)).toMatch(/\?orderBy=NEWEST&filter$/);
  await answer(3);
  await answer(4);
  const { postedDate } = posts.items!.at(-1)!;
  await fetch({ lastPost: posts.items!.at(-1) });
  await answer(5);
  expect(calls.at(-1)).toContain(`commentActivityTimestamp=${postedDate!.getTime()}&`);
  expect(new Set(idsOf(posts.items)).size).toBe(posts.items!.length);
  expect(posts.items!.length).toBeGreaterThan(30);
});

test('a section that is built again asks for nothing, and an empty wall is asked once more', async () => {
  const { calls, fetch } = await ownWall();
  await fetch();
  expect(calls).toHaveLength(1);
  await fetch({ restart: true, filter: 'REVIEW' });
  await fetch();
  expect(calls).toHaveLength(3);
});

test('a wall can go on after the posts that another page has shown', async () => {
  const { posts } = await ownWall();
  const shown = posts.items!;
  const next = await ownWall({ isLoaded: false });
  await next.fetch({ lastPost: shown.at(-1) });
  const ids = idsOf(next.posts.items);
  expect(ids.length).toBeGreaterThan(0);
  expect(ids.filter((id) => idsOf(shown).includes(id))).toEqual([]);
});

test('wall and thread show the same post, and a thread that comes late does not take the place of another', async () => {
  const { bloc, find, hold } = await ownWall();
  const [film, birthday] = [find('Picking began'), find('We drove down')];
  const answer = hold(`GET wall/${film.id}/replies`);
  await statesAfter(bloc, new WallPostEventFetchReplies(film.id!));
  await statesAfter(bloc, new WallPostEventFetchReplies(birthday.id!));
  await answer(0);
  expect(bloc.thread.replies.value?.rootPost).toBe(birthday);
  expect(bloc.thread.replies.value?.threadPosts).toHaveLength(birthday.replyCount!);
});

test('a thread that was opened by a link knows where its pictures lie', async () => {
  const { bloc, calls } = await ownWall({ isLoaded: false });
  await statesAfter(bloc, new WallPostEventFetchReplies(879_900));
  const { kImagePath } = WallService.instance();
  expect(kImagePath).toMatch(/^\/\/.+\/$/);
  expect(calls).toHaveLength(2);

  // A page without them leaves what is known.
  const { answers, fetch } = await ownWall();
  answers[readWall] = { data: { wallPosts: [] } };
  await fetch({ restart: true });
  expect(WallService.instance().kImagePath).toBe(kImagePath);
});

test('quick likes show at once, and go out one at a time, the last one last', async () => {
  const { bloc, calls, find, hold, shop } = await ownWall();
  const post = find('one very patient photographer');
  const { likes = 0 } = post;
  const answer = hold(`POST wall/${post.id}/review-comment`);
  for (const count of [1, 0, 1, 0]) {
    await statesAfter(bloc, new WallPostEventToggleLikeStatus(post));
    expect(post).toMatchObject({ liked: count === 1, likes: likes + count });
  }
  expect(calls.slice(1)).toEqual([`POST wall/${post.id}/review-comment?like=true`]);
  await answer(0);
  await answer(1);
  expect(calls.slice(2)).toEqual([`POST wall/${post.id}/review-comment?like=false`]);
  expect(shop.shop.walls.find(post.id!)!.likedBy.size).toBe(likes);
});

test('a like and the likers of its post agree at once, whatever the shop knows already', async () => {
  const { answers, bloc, fetch, find, ownResponse } = await ownWall();
  const post = find('one very patient photographer');
  let arrive = () => {};
  answers[`POST wall/${post.id}/review-comment`] = async (request) => {
    await new Promise<void>((resolve) => (arrive = resolve));
    return (await ownResponse(request)) as ScriptedResponse;
  };
  const likers = async () =>
    (await statesAfter(new WallPostBloc(), new WallPostEventGetLikes(post))).at(-1)!.likers!;
  await statesAfter(bloc, new WallPostEventToggleLikeStatus(post));
  // Both are older than the like.
  await fetch({ restart: true });
  await statesAfter(bloc, new WallPostEventFetchReplies(post.id!));
  expect(post.liked).toBe(true);
  expect((await likers()).map(({ urlString }) => urlString)).toContain('emma-harding');
  expect(await likers()).toHaveLength(post.likes!);
  await statesAfter(bloc, new WallPostEventToggleLikeStatus(post));
  expect(await likers()).toHaveLength(post.likes!);
  arrive();
  await settled();
  expect(await likers()).toHaveLength(post.likes!);
});

test('a like that fails goes back, and "Retry" sends and shows it again', async () => {
  const { answers, bloc, find } = await ownWall();
  const post = find('one very patient photographer');
  const call = `POST wall/${post.id}/review-comment`;
  // A hotel's network answers everything with a page of its own.
  answers[call] = { body: '<html>' };
  jest.useFakeTimers();
  const event = new WallPostEventToggleLikeStatus(post);
  const states = await statesAfter(bloc, event);
  expect(states.at(-1)!.hasNetworkFailure).toBe(true);
  expect(post).toMatchObject({ liked: false, likes: 7 });
  delete answers[call];
  await statesAfter(bloc, event);
  expect(post).toMatchObject({ liked: true, likes: 8 });
});

test.each([
  ['its answer is lost', 'lost'],
  ['the phone sends that twice', 'lostSilently'],
])(
  'a post that was deleted stays away, also when %s and a page was on its way',
  async (_, fault) => {
    const { bloc, control, fetch, find, hold, posts, reports } = await ownWall();
    await control('fault', { method: 'DELETE', path: 'wall/remove_wall_post', fault });
    const post = find('We drove down');
    const answer = hold(readWall);
    await fetch({ restart: true });
    const states = await statesAfter(bloc, new WallPostEventDeletePost(post));
    expect(states.at(-1)!.postDeleted).toBe(true);
    expect(reports).toEqual([]);
    await answer(0);
    expect(idsOf(posts.items)).not.toContain(post.id);
  },
);

test('"Retry" still deletes a post once its page has been left, on every other page too', async () => {
  const { answers, bloc, find, reports, shop } = await ownWall();
  const post = find('We drove down');
  const other = new WallPostBloc();
  await statesAfter(other, new WallPostEventFetch(emma));
  answers['DELETE wall/remove_wall_post'] = noResponse;
  jest.useFakeTimers();
  const event = new WallPostEventDeletePost(post);
  await statesAfter(bloc, event);
  expect(reports).toHaveLength(1);
  bloc.dispose();
  jest.spyOn(console, 'log').mockImplementation();
  delete answers['DELETE wall/remove_wall_post'];
  bloc.emitEvent(event);
  await settled();
  expect(shop.shop.walls.find(post.id!)).toBeUndefined();
  expect(idsOf(other.wall.posts.items)).not.toContain(post.id);
});

test.each([
  ['the shop refuses everything', { status: 503, body: '{"metaData":{"responseCode":503}}' }],
  ['a server on the way finds nothing', { status: 404, body: '<h1>Not found</h1>' }],
])('a post that could not be deleted stays, also while %s', async (_, answer) => {
  const { answers, bloc, fetch, find, posts, reports } = await ownWall();
  const post = find('We drove down');
  answers['DELETE wall/remove_wall_post'] = answer;
  answers[`GET wall/${post.id}/replies`] = answer;
  jest.useFakeTimers();
  const states = await statesAfter(bloc, new WallPostEventDeletePost(post));
  expect(states.at(-1)).toMatchObject({ hasNetworkFailure: true, postDeleted: false });
  expect(reports).toHaveLength(1);
  answers[readWall] = answer;
  await fetch({ restart: true });
  expect(idsOf(posts.items)).toContain(post.id);
});

test('a pinned post moves to the top, and its wall is loaded anew once', async () => {
  const { bloc, calls, find, posts } = await ownWall();
  const post = find('cellar clear-out');
  const states = await statesAfter(bloc, new WallPostEventTogglePinned(post));
  await settled();
  expect(states[0]!.isPinned).toBe(true);
  expect(idsOf(posts.items).slice(0, 2)).toContain(post.id);
  expect(calls.filter((call) => call.startsWith(readWall))).toHaveLength(2);
  expect(new Set(idsOf(posts.items)).size).toBe(posts.items!.length);
});

test.each([
  ['isFavourite', 'favourite', 'wall_post_set_favourite', WallPostEventToggleFavourite],
  ['isUnsubscribed', 'unsubscribed', 'wall_post_unsubscribe', WallPostEventToggleSubscribeStatus],
] as const)(
  '%s is what the shop has, also after a lost answer',
  async (outcome, mark, call, Event) => {
    const { bloc, control, fetch, find, reports } = await ownWall();
    const post = find('We drove down');
    for (const value of [true, false, true]) {
      await control('fault', { method: 'POST', path: `wall/${call}`, fault: 'lost' });
      const states = await statesAfter(bloc, new Event(post));
      expect(states.at(-1)![outcome]).toBe(value);
      await fetch({ restart: true });
      expect(post[mark]).toBe(value);
    }
    expect(reports).toEqual([]);
  },
);

test('an edited text shows on the wall, and stays as it was when the shop refuses', async () => {
  const { answers, bloc, control, fetch, find, reports } = await ownWall();
  const post = find('We drove down');
  const former = post.comment;
  const text = 'I <3 wine -> <b>buy</b> it &amp; smile';
  const edit = new WallPostEventEditPost(post, text);
  answers['PUT wall/edit_wall_post'] = { status: 403 };
  const states = await statesAfter(bloc, edit);
  expect(states.map(({ isPosting }) => isPosting)).toEqual([true, false]);
  expect(post.comment).toBe(former);
  delete answers['PUT wall/edit_wall_post'];
  expect((await statesAfter(bloc, edit)).at(-1)).toMatchObject({ event: edit, postEdited: true });
  expect(post.formattedComment).toBe(text);
  await fetch({ restart: true });
  expect(post.formattedComment).toBe(text);

  // An ended session asks for the password in place: signing out would take the text along.
  await control('expire');
  reports.length = 0;
  await statesAfter(bloc, new WallPostEventEditPost(post, 'Again'));
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
});

test('what is done to a post again before the shop has answered waits, and nothing is done twice', async () => {
  const { bloc, calls, fetch, find, hold, shop } = await ownWall();
  const post = find('Picking began');
  const { replyCount = 0 } = post;
  await statesAfter(bloc, new WallPostEventFetchReplies(post.id!));
  const reply = bloc.thread.replies.value!.threadPosts!.find((each) => each.delete)!;
  const answerEdit = hold('PUT wall/edit_wall_post');
  const answerDeletion = hold('DELETE wall/remove_wall_post');
  for (const text of ['We drove.', 'We flew.']) {
    await statesAfter(bloc, new WallPostEventEditPost(reply, text));
  }
  await answerEdit(0);
  await answerEdit(1);
  expect(reply.comment).toBe('We flew.');
  expect(shop.shop.walls.find(reply.id!)!.comment).toBe('We flew.');

  calls.length = 0;
  const deletion = () => statesAfter(bloc, new WallPostEventDeletePost(reply, post));
  await deletion();
  await deletion();
  expect(calls).toHaveLength(1);
  // This page leaves the reply out already.
  await fetch({ restart: true });
  await answerDeletion(0);
  expect(calls.filter((call) => call.startsWith('DELETE'))).toHaveLength(1);
  expect(post.replyCount).toBe(replyCount - 1);
});

test('a post is reported once, however often somebody asks before the shop has answered', async () => {
  const { bloc, calls, find, hold } = await ownWall();
  const post = find('We drove down');
  const answer = hold('POST wall/wall_post_report_spam');
  const other = new WallPostBloc();
  const states = [bloc, other].map((each) => statesAfter(each, new WallPostEventReportPost(post)));
  await Promise.all(states);
  await answer(0);
  expect(bloc.state.latest!.reportSuccess).toBe(true);
  expect(other.state.latest!.reportSuccess).toBe(false);
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(1);
});

test('a reply counts once, also when its wall is loaded again before the shop has answered', async () => {
  const { bloc, fetch, find, hold } = await ownWall();
  const post = find('Picking began');
  const { replyCount = 0 } = post;
  const answer = hold('POST wall/customer/emma-harding/post-comment');
  const reply = { ...emma, comment: 'Already?', parentPost: post };
  await statesAfter(bloc, new WallPostEventPostToWall(reply));
  await fetch({ restart: true });
  await answer(0);
  expect(post.replyCount).toBe(replyCount + 1);
});
