import { AssetType } from '../model/product/asset_type';
import { AssortmentType } from '../model/product/assortment_type';
import { AssortmentObject } from '../model/content/assortment_object';
import { ContentResponse } from '../model/content/content_response';
import { ContentResponseList } from '../model/content/content_response_list';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { AssortmentService } from './assortment_service';
import { RuleService } from './rule_service';

const service = AssortmentService.instance();

test.each([
  [AssortmentType.SVO, 'assortmentName=Stelvo'],
  [AssortmentType.BestOffers, 'assortmentName=frontPageBestOffers+-+LoggedIn'],
  [AssortmentType.Recommendations, 'assortmentName'],
])('requests the assortment %s by its name', async (type, query) => {
  const data = { moreToLoad: true, products: [{ id: 1 }, null] };
  const { calls } = scriptedBackEnd({ 'GET wines/assortment': { data } });
  const page = await service.fetchProductAssortment(type, 2, someCaller);
  expect(page).toMatchObject({ moreToLoad: true, products: [{ id: 1 }, undefined] });
  expect(calls).toEqual([`GET wines/assortment?page=2&${query}`]);
});

test.each<[ScriptedResponse, [] | undefined, number]>([
  [{ status: 404 }, [], 0],
  [{ status: 204, body: '' }, undefined, 0],
  [{ status: 500 }, undefined, 1],
  [{ data: { products: 'none' } }, undefined, 1],
])(
  'returns no products for the response %j, and reports an error unless the assortment is missing or empty',
  async (response, expected, reported) => {
    const { reports } = scriptedBackEnd({ 'GET wines/assortment': response });
    const { moreToLoad, products } =
      (await service.fetchProductAssortment(AssortmentType.Beer, 0, someCaller)) ?? {};
    expect([moreToLoad, products]).toEqual([undefined, expected]);
    expect(reports).toHaveLength(reported);
  },
);

test('returns undefined for a missing text about a product or winemaker, and an empty string for an empty text', async () => {
  const { calls, reports } = scriptedBackEnd({
    'GET content/assortment/rioja/milk': { body: '' },
    'GET content/assortment/ada/quotePanel': { status: 406, body: 'none' },
  });
  expect(await service.fetchProductString(AssetType.allergyMilkWarning, 'rioja', someCaller)).toBe(
    '',
  );
  expect(await service.fetchProductString(AssetType.producer, 'ada', someCaller)).toBeUndefined();
  expect(calls).toEqual([
    'GET content/assortment/rioja/milk?type=product',
    'GET content/assortment/ada/quotePanel?type=winemaker',
  ]);
  expect(reports).toEqual([]);
});

test.each([
  ['whatWeThink', ['Deep\nred', 'Long &']],
  ['winemakerTickPoints/', ['Deep', 'redLong &n/a']],
])('splits the product text %s into lines', (asset, lines) => {
  scriptedBackEnd({});
  const requestedUrl = `https://shop.example/content/assortment/rioja/${asset}?type=product`;
  const body = '<ul><li>Deep\nred</li><li>Long &amp;</li><li>n/a</li></ul>';
  expect(service.formatProductInfo({ status: 200, body, requestedUrl }, someCaller)).toEqual(lines);
});

test('finds a content page by path or template', () => {
  const list = ContentResponseList.fromJson({
    assortments: [
      null,
      { id: 1, contentPath: 'a' },
      { id: 2, contentPath: 'b', templateName: 'a' },
    ],
  });
  const find = (name: string, byTemplate: boolean) =>
    service.findContentResponse(name, list, byTemplate)?.id;
  expect([find('a', false), find('a', true), find('b', true)]).toEqual([1, 2, undefined]);
});

test('parses the objects of a content page as products, cases or texts', () => {
  scriptedBackEnd({});
  const objects = [
    { objectType: 'P', object: { id: 1, winemakerUrl: null } },
    { objectType: 'p', object: { id: 2 } },
    { objectType: 's', labelText: 'Us &amp; you' },
    { objectType: 'x', labelText: 'Ignored' },
  ];
  const typed = objects.map((json) => {
    const contentObject = AssortmentObject.fromJson(json);
    service.typifyAssortmentObject(contentObject, { formatHtmlStrings: true });
    const { productObject, caseObject, stringObject } = contentObject;
    return [productObject?.id, caseObject?.id, stringObject];
  });
  const none = undefined;
  expect(typed).toEqual([
    [1, none, none],
    [none, 2, none],
    [none, none, 'Us & you'],
    [none, none, none],
  ]);
  expect(() => service.typifyAssortmentObject(new AssortmentObject())).toThrow('what it is');
});

test("returns a content page's text for the app, or else its text for the website", () => {
  const textOf = (...names: string[]) => {
    const objects = names.map((name, index) => ({
      name,
      objectType: 's',
      labelText: `${name}${index}`,
    }));
    const content = ContentResponse.fromJson({ objects: [null, ...objects] });
    const rules = RuleService.instance();
    return rules.getStringAssortmentObjectFromContentResponse(content, 'web', 'app');
  };
  expect([textOf('web', 'web'), textOf('web', 'app', 'web'), textOf('other')]).toEqual([
    'web1',
    'app1',
    undefined,
  ]);
});
