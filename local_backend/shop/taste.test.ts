import { signInClient } from '../testing/sign_in_client.ts';

test("lowers a wine's score when the customer dislikes its style, and raises it when the customer loves the style", async () => {
  const { get, send } = await signInClient('daniel.okafor@example.com');
  expect((await send('GET', 'taster/profile')).status).toBe(404);
  const { urlString, recommendationScore } = (await get('products/style/rose')).products[0];
  const scoreNow = async () => (await get(`wines/${urlString}`)).product.recommendationScore;

  const rate = (method: string, score: number) => {
    const wineProfile = { ROSE: { ROSE: { CLASSIC: score, MODERN: score } } };
    return send(method, 'taster/profile', JSON.stringify({ wineProfile }));
  };
  await rate('POST', -1);
  expect(await scoreNow()).toBeLessThan(recommendationScore);
  await rate('PATCH', 2);
  expect(await scoreNow()).toBeGreaterThanOrEqual(recommendationScore);
  expect((await rate('PATCH', 3)).status).toBe(400);
});

test('changes only those fields of a taste profile that are in the request, and clears those that are null', async () => {
  const { get, send } = await signInClient();
  const { profile } = await get('taster/profile');
  const changes = { adventurous: false, expertLevel: null };
  await send('PATCH', 'taster/profile', JSON.stringify(changes));
  expect((await get('taster/profile')).profile).toEqual({ ...profile, ...changes });
});
