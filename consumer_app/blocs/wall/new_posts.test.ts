import { demoCustomer } from '../../../local_backend/shop/seed/customers.ts';
import { customerTextToHtml } from '../../../local_backend/shop/walls/wall_post.ts';
import { WallPost } from '../../model/wall_posts/wall_post';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { filmUpload } from '../../platform/film_upload.fake';
import { DraftRepliesSingleton } from '../../services/draft_replies';
import { HeapService } from '../../services/heap_service';
import { endLifetime } from '../../shared/singletons';
import { noResponse, unreachable } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { statesAfter, untilChangesTimeOut } from '../../testing/bloc_states';
import { photoNamed, shopWithUploads } from '../../testing/uploads';
import { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import type { AuthenticationEventNetworkError } from '../events/bloc_auth_event';
import { WallPostEventPostToWall } from '../events/bloc_wall_post_event';
import type { NewPost } from '../events/bloc_wall_post_event';
import type { WallPostState } from '../states/bloc_wall_post_state';
import { WallPostBloc } from '../wall_post_bloc';

const emma = { wallPostType: WallPostType.customer, urlString: 'emma-harding' };
/** Phones add invisible direction marks around a pasted phone number. */
const comment = 'Found it! <3 & <b>opened</b> it.\nIt’s lovely. Call \u202d020 7946 0000\u202c';
const postCall = 'POST wall/customer/emma-harding/post-comment';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

async function openWall() {
  const shop = await shopWithUploads();
  const bloc = new WallPostBloc();
  const send = async (event: WallPostEventPostToWall): Promise<WallPostState> => {
    bloc.emitEvent(event);
    await untilChangesTimeOut();
    return bloc.currentState!;
  };
  const { walls } = shop.shop.shop;
  const matchingPosts = () =>
    walls.all.filter((post) => post.comment === customerTextToHtml(comment));
  const post = (extras: Partial<NewPost> = {}) =>
    new WallPostEventPostToWall({ ...emma, comment, ...extras });
  /** The errors shown to the customer, each with the event that "Retry" would send. */
  const shownErrors = () =>
    (shop.reports as AuthenticationEventNetworkError[]).map(({ error, request }) => [
      error,
      request.event,
    ]);
  return { ...shop, bloc, post, send, matchingPosts, shownErrors, walls };
}

/**
 * Returns a handler that fails once, after `successCount` successful requests. The failed request never reaches the
 * back end.
 */
const failingOnce =
  (
    ownResponse: (request: never) => Promise<{ body: string; status: number }>,
    successCount = 0,
  ): ResponseOrHandler =>
  async (request) => {
    if (successCount-- === 0) noResponse();
    const { body, status } = await ownResponse(request as never);
    return { body, status };
  };

test('sends a post on "Retry" after its page was closed, but not if another customer has signed in', async () => {
  const { responses, bloc, matchingPosts, ownResponse, post, send, shownErrors, walls } =
    await openWall();
  responses['GET newwall/customer/emma-harding'] = failingOnce(ownResponse);
  const event = post();
  bloc.emitEvent(event);
  bloc.dispose();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(shownErrors()).toEqual([[unreachable, event]]);
  jest.spyOn(console, 'log').mockImplementation();
  await send(event);
  expect(matchingPosts()).toHaveLength(1);

  endLifetime('customer');
  await send(post({ comment: 'Mine!' }));
  expect(walls.all.filter((each) => each.comment === 'Mine!')).toHaveLength(0);
});

test('drops a post if another customer signs in while its photo is uploaded', async () => {
  const { bloc, holdResponses, matchingPosts, post } = await openWall();
  const release = holdResponses('POST api/store/S3');
  bloc.emitEvent(post({ images: [photoNamed('one.jpg')] }));
  await jest.advanceTimersByTimeAsync(1_000);
  endLifetime('customer');
  void release(0);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(matchingPosts()).toHaveLength(0);
});

test.each([
  ['the wall request', 'GET newwall/customer/emma-harding', 0],
  ['the first photo', 'POST api/store/S3', 0],
  ['the second photo', 'POST api/store/S3', 1],
  ['the film', 'POST v2/videos.json', 0],
  ['the post', postCall, 0],
])(
  'skips finished uploads when the customer retries a post after a failure of %s',
  async (_, call, successCount) => {
    const { responses, calls, matchingPosts, ownResponse, post, send, shownErrors } =
      await openWall();
    responses[call] = failingOnce(ownResponse, successCount);
    const track = jest.spyOn(HeapService.instance(), 'track');
    const images = [photoNamed('one.jpg'), photoNamed('two.jpg')];
    const event = post({ images, video: { uri: 'file:///film.mov' } });
    expect(await send(event)).toMatchObject({ event, hasNetworkFailure: true, isPosting: false });
    expect(shownErrors()).toEqual([[unreachable, event]]);
    expect(matchingPosts()).toHaveLength(0);
    // Analytics receive the failure without the text of the post.
    const tracked = track.mock.calls.map(([name, { properties } = {}]) => [name, properties?.()]);
    expect(JSON.stringify(tracked)).toMatch(/^(?!.*Found).*exception/);

    expect(await send(event)).toMatchObject({ event, postSubmitted: true });
    expect(matchingPosts().map(({ media }) => media.map(({ mediaId }) => mediaId))).toEqual([
      [
        expect.stringMatching(/^picture/),
        expect.stringMatching(/^picture/),
        expect.stringMatching(/^film/),
      ],
    ]);
    // Finished uploads are not repeated.
    const uploads = calls.filter((each) => each.startsWith('POST api/store'));
    expect(uploads).toHaveLength(call.startsWith('POST api') ? 3 : 2);
    expect(filmUpload.sent).toHaveLength(call.startsWith('POST v2') ? 2 : 1);
  },
);

test.each([
  ['its response is lost', { fault: 'lost' }, [true]],
  [
    'its response is lost and the back end adds it 8 s later',
    { fault: 'late', value: 8_000 },
    [true],
  ],
  ['the request never arrives', { fault: 'drop' }, [false, true]],
  [
    'its response is lost and the back end adds it after the error was shown',
    { fault: 'late', value: 15_000 },
    [false, true],
  ],
])('adds a post to the wall once when %s', async (_, fault, successes) => {
  const { control, matchingPosts, post, reports, send, walls } = await openWall();
  // Add an older post with the same text to the wall.
  const author = 'emma-harding';
  walls.add({ kind: 'customer', urlString: author, author, comment: customerTextToHtml(comment) });
  await control('fault', { method: 'POST', path: postCall.slice(5), ...fault });
  // The result of each attempt. If the app shows an error, the customer sends the same text again.
  const outcomes = [];
  for (const _ of successes) {
    outcomes.push((await send(post())).postSubmitted);
    await jest.advanceTimersByTimeAsync(5_000);
  }
  expect(outcomes).toEqual(successes);
  expect(reports).toHaveLength(successes.length - 1);
  expect(matchingPosts()).toHaveLength(2);
});

test('counts a reply and deletes its draft, even if the page was closed while the reply was in flight', async () => {
  const { bloc, post, send, walls } = await openWall();
  const drafts = DraftRepliesSingleton.instance();
  const thread = walls.all.find((each) => each.comment.includes('Picking began'))!;
  const parentPost = new WallPost({
    id: thread.id,
    commentId: 5_000_000 + thread.id,
    replyCount: 3,
  });
  drafts.saveDraft(thread.id, comment);
  const sending = send(post({ parentPost }));
  await Promise.resolve();
  bloc.dispose();
  await sending;
  expect(walls.repliesTo(thread).at(-1)?.comment).toBe(customerTextToHtml(comment));
  expect(parentPost.replyCount).toBe(4);
  expect(drafts.fetchDraft(thread.id)).toBeUndefined();
});

test('prompts for the password if the session has expired, then sends the post', async () => {
  const { bloc, control, matchingPosts, passwordPrompt, post, reports, session } = await openWall();
  passwordPrompt.signIn = () => session.login(demoCustomer.password);
  await control('expire');
  const states = await statesAfter(bloc, post({ images: [photoNamed('one.jpg')] }));
  expect(states).toMatchObject([{ isPosting: true }, { postSubmitted: true }]);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  expect(matchingPosts()).toHaveLength(1);
});

test("adds no post if one of its photos can't be read", async () => {
  const { matchingPosts, post, send, shownErrors } = await openWall();
  const event = post({ images: [{ uri: 'file:///notes.txt' }] });
  expect((await send(event)).hasNetworkFailure).toBe(true);
  expect(shownErrors()).toEqual([[expect.stringMatching('photos could not be read'), undefined]]);
  expect(matchingPosts()).toHaveLength(0);
});
