import { ok, plainText, refused } from '../server/backend_response.ts';
import { route, type SignedInRequest } from '../server/route.ts';
import { contentPages } from '../shop/content/all_pages.ts';

export const contentRoutes = [
  route('GET', 'content/assortment', (request) => {
    const page = contentPage(request.query.get('contentPath') ?? '', request);
    return page ? ok(page) : refused(404, 'There is no such page.');
  }),

  route('GET', 'content/assortments', (request) => {
    const paths = (request.query.get('contentPaths') ?? '').split(',');
    const assortments = paths.flatMap((path) => contentPage(path, request) ?? []);
    return assortments.length > 0
      ? ok({ assortments })
      : refused(404, 'There are no such pages.', { assortments });
  }),

  route('GET', 'content/assortment/{url}/{asset}', ({ params, shop }) => {
    const texts = shop.catalogue.textsOf(params.url);
    const text = Object.hasOwn(texts, params.asset) ? texts[params.asset] : undefined;
    return text === undefined ? refused(406, 'There is no such text.') : plainText(text);
  }),

  // The live chat is for members only.
  route('GET', 'content/liveperson-enabled', ({ customer: { details } }) =>
    ok({ livepersonEnabled: details.sorvin }),
  ),
];

function contentPage(contentPath: string, { call, customer, query }: SignedInRequest) {
  if (!Object.hasOwn(contentPages, contentPath)) return undefined;
  const order = customer.orders.find(({ id }) => String(id) === query.get('orderId'));
  const origin = `http://${String(call.headers.host)}`;
  const page = contentPages[contentPath]?.(customer, origin, order);
  return page && { id: 1, name: contentPath, contentPath, templateName: contentPath, ...page };
}
