import type { CustomerState } from '../shop/customer_state.ts';
import { ok, plainText, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';
import { contentPages } from '../shop/content/all_pages.ts';

export const contentRoutes = [
  route('GET', 'content/assortment', ({ query, customer }) => {
    const page = contentPage(query.get('contentPath') ?? '', customer);
    return page ? ok(page) : refused(404, 'There is no such page.');
  }),

  route('GET', 'content/assortments', ({ query, customer }) => {
    const paths = (query.get('contentPaths') ?? '').split(',');
    const assortments = paths.flatMap((path) => contentPage(path, customer) ?? []);
    return assortments.length > 0
      ? ok({ assortments })
      : refused(404, 'There are no such pages.', { assortments });
  }),

  route('GET', 'content/assortment/{url}/{asset}', ({ params, shop }) => {
    const texts = shop.catalogue.textsOf(params.url);
    const text = Object.hasOwn(texts, params.asset) ? texts[params.asset] : undefined;
    return text === undefined ? refused(406, 'There is no such text.') : plainText(text);
  }),

  route('GET', 'content/liveperson-enabled', () => ok({ livepersonEnabled: true })),
];

function contentPage(contentPath: string, customer: CustomerState) {
  if (!Object.hasOwn(contentPages, contentPath)) return undefined;
  const page = contentPages[contentPath]?.(customer);
  return page && { id: 1, name: contentPath, contentPath, templateName: contentPath, ...page };
}
