import { signInClient } from '../../testing/sign_in_client.ts';

type Post = Record<string, unknown> & { id: number; commentActivityDate: number };

async function wall(emailAddress?: string) {
  const { get, send } = await signInClient(emailAddress);
  const urlString = (emailAddress ?? 'emma.harding').replace(/@.*/, '').replace('.', '-');
  const page = (query: string): Promise<{ moreToLoad: boolean; wallPosts: Post[] }> =>
    get(`newwall/customer/${urlString}?${query}`);
  return { get, send, page };
}

test.each([
  ['ACTIVITY', 'commentActivityDate'],
  ['NEWEST', 'postedDate'],
])(
  'returns no post twice over all pages of a wall with the sort order %s',
  async (order, timeField) => {
    const { page } = await wall();
    const found: Post[] = [];
    let next = await page(`orderBy=${order}&filter`);
    const pinned = next.wallPosts.findIndex((post) => post.pinned);
    for (;;) {
      found.push(...next.wallPosts);
      if (!next.moreToLoad) break;
      next = await page(
        `commentActivityTimestamp=${String(found.at(-1)![timeField])}&orderBy=${order}&filter`,
      );
    }
    expect(pinned).toBe(0);
    expect(found.length).toBeGreaterThan(40);
    expect(new Set(found.map(({ id }) => id)).size).toBe(found.length);
  },
);

test("returns posts for every filter except REVIEW on the demo customer's wall, and an empty wall for a new customer", async () => {
  const { page } = await wall();
  const filters = ['CUSTOMER', 'REVIEW', 'WINEMAKER', 'GROUP', 'OWN', 'FAVOURITES'];
  const empty: string[] = [];
  for (const filter of filters) {
    if ((await page(`filter=${filter}`)).wallPosts.length === 0) empty.push(filter);
  }
  expect(empty).toEqual(['REVIEW']);
  const others = ['isla.moncrieff@example.com', 'daniel.okafor@example.com'];
  const lengths = others.map(async (each) => (await (await wall(each)).page('')).wallPosts.length);
  const [onePage, none] = await Promise.all(lengths);
  expect(onePage).toBeGreaterThan(0);
  expect(none).toBe(0);
});

test("lets customers delete other people's posts on their own wall, with all replies, but not on other walls", async () => {
  const { get, page, send } = await wall('isla.moncrieff@example.com');
  const { wallPosts } = await page('');
  const ownPost = wallPosts.find(({ urlString }) => urlString === 'isla-moncrieff')!;
  const { threadPosts } = await get(`wall/${ownPost.id}/replies`);
  const { wallPosts: others } = await get('newwall/customer/emma-harding');
  const otherPost = others.find((post: Post) => !post.delete);
  const remove = async (id: number) =>
    (await send('DELETE', `wall/remove_wall_post?wallPostId=${id}`)).status;
  expect(await remove(otherPost.id)).toBe(403);
  expect(await remove(ownPost.id)).toBe(200);
  expect(threadPosts).toHaveLength(1);
  expect((await send('GET', `wall/${threadPosts[0].id}/replies`)).status).toBe(404);
});
