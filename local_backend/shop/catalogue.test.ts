import { Catalogue } from './catalogue.ts';
import { seedItems } from './seed/items.ts';
import { allWines } from './seed/wines/all_wines.ts';
import { signInClient } from '../testing/sign_in_client.ts';

test('gives every wine a name, urlString, headline and description of its own', () => {
  const repeated = (texts: (string | undefined)[]) =>
    texts.filter((text, index) => texts.indexOf(text) !== index);
  expect(allWines.length).toBeGreaterThanOrEqual(200);
  expect(repeated(allWines.map(({ name }) => name))).toEqual([]);
  expect(repeated(allWines.map(({ urlString }) => urlString))).toEqual([]);
  expect(repeated(allWines.map(({ header }) => header))).toEqual([]);
  expect(repeated(allWines.map(({ texts }) => texts.whatWeThink))).toEqual([]);
});

test('adds wines with an id and a urlString of their own, even if some were already added', () => {
  const catalogue = new Catalogue();
  catalogue.manyWines(1000);
  const wines = catalogue.manyWines(3000);
  expect(new Set(wines.map(({ id }) => id)).size).toBe(3000);
  expect(new Set(wines.map(({ urlString }) => urlString)).size).toBe(3000);
});

test.each([
  ['frontPageBestSellers', 200, 10],
  ['frontPageLastChance', 20, 1],
  ['frontPageSweetSpot', 0, 0],
])('returns the assortment %s with %i wines on %i pages', async (name, wines, pages) => {
  const { send } = await signInClient();
  const seen = new Set<number>();
  let page = 0;
  for (let more = true; more;) {
    const response = await send('GET', `wines/assortment?page=${page}&assortmentName=${name}`);
    if (response.status === 404) break;
    for (const { id } of response.responseData.products) seen.add(id);
    more = response.responseData.moreToLoad;
    page += 1;
  }
  expect([seen.size, page]).toEqual([wines, pages]);
});

test('recommends wines on several pages, best first, without those already rated', async () => {
  const { get } = await signInClient();
  const found: { productId: number; score: number }[] = [];
  let next: number | null | undefined;
  do {
    const query = `preferenceLevel=LIKE&limit=10&filterPreviousPurchases=true&category=RED`;
    const start = next ? `&startFrom=${next}` : '';
    const response = await get(`products/recommendations?${query}${start}`);
    found.push(...response.recommendations);
    next = response.lastProductId;
  } while (next);

  const scores = found.map(({ score }) => score);
  expect(scores).toEqual(scores.toSorted((a, b) => b - a));
  expect(scores.at(-1)).toBeGreaterThanOrEqual(0.6);
  expect(new Set(found.map(({ productId }) => productId)).size).toBe(found.length);
  expect(found.length).toBeGreaterThan(20);
  const rated = seedItems.find(({ urlString }) => urlString === 'wine-liked')?.id;
  expect(found.map(({ productId }) => productId)).not.toContain(rated);
});

test('refuses a favourite when the list is full, until another one is removed', async () => {
  const { send, get } = await signInClient('margaret.pell@example.com');
  const mark = async (url: string, on: boolean) =>
    (await send('POST', `wines/${url}/favourite?addToFavourites=${on}`)).metaData.responseCode;
  const [last = ''] = allWines.slice(-1).map(({ urlString }) => urlString);

  expect(await mark('wine-fine', true)).toBe(405);
  expect(await mark(last, true)).toBe(200);
  expect(await mark(last, false)).toBe(200);
  expect(await mark('wine-fine', true)).toBe(200);
  expect((await get('wines/wine-fine')).customerRating.favourite).toBe(true);
  expect((await get(`wines/${last}`)).customerRating.favourite).toBe(false);
});

test.each([
  ['GET', 'GET'],
  ['POST', 'DELETE'],
])(
  'follows a winemaker on a %s request, and unfollows them on a %s request',
  async (follow, unfollow) => {
    const { send, get } = await signInClient();
    const before = (await get('winemaker/tom-ashdown')).maker;
    await send(follow, 'buddy/follow/winemaker/tom-ashdown.json');
    const followed = (await get('winemaker/tom-ashdown')).maker;
    await send(unfollow, 'buddy/unfollow/winemaker/tom-ashdown');

    expect(followed).toMatchObject({ iFollowThisMaker: true, followers: before.followers + 1 });
    expect((await get('winemaker/tom-ashdown')).maker).toEqual(before);
  },
);

test.each([
  ['wine-allergens', 'milk', 200, ''],
  ['wine-allergens', 'allergyAdvice', 406, expect.any(String)],
  ['case-group-deal', 'winemakerTickPoints/', 200, expect.stringMatching(/^(.+\n){5}.+$/)],
  ['marisol-vega', 'quotePanel', 200, expect.stringContaining('</li>')],
  ['wine-no-picture', 'background', 404, expect.any(String)],
  ['wine-liked', 'background', 200, expect.stringContaining('<svg')],
])(
  'responds to a request for content/assortment/%s/%s with the HTTP status %i',
  async (url, asset, status, text) => {
    const { send } = await signInClient();
    const response = await send('GET', `content/assortment/${url}/${asset}?type=product`);
    expect(response.status).toBe(status);
    expect(response.text).toEqual(text);
  },
);
