import { scriptedBackEnd } from '../../testing/back_end';
import { WebPromoData, WebPromoDataList } from './web_promo_data';

const phone = { width: 390, height: 844 };
const portraitTablet = { width: 820, height: 1180 };
const landscapeTablet = { width: 1180, height: 820 };

type Settings = [name: string, text: string][];

beforeEach(() => void scriptedBackEnd({}));

function promoOf(settings: Settings): WebPromoData {
  const promo = new WebPromoData();
  for (const [name, text] of settings) promo.setText(name, text);
  return promo;
}

test.each<[Settings, Parameters<WebPromoData['getAttribute']>[0], unknown[]]>([
  [[['imageUrl', 'all']], 'imageUrl', ['all', 'all', 'all']],
  [[['tabletLandscapeImageUrl', 'wide']], 'imageUrl', [undefined, undefined, 'wide']],
  [
    [
      ['imageUrl', 'all'],
      ['imageUrl_tabletPortrait', 'tall'],
    ],
    'imageUrl',
    ['all', 'tall', 'tall'],
  ],
  [[['imageUrl_phone_large', 'all']], 'imageUrl', ['all', 'all', 'all']],
  [[['imageUrl_watch', 'tiny']], 'imageUrl', [undefined, undefined, undefined]],
  [[['descriptionTabletFontSize', '18']], 'secondaryTextFontSize', [undefined, 18, 18]],
  [[['description', 'It’s <b>here</b>']], 'secondaryText', ["It's here", "It's here", "It's here"]],
  [
    [
      ['imageTopPadding', '8'],
      ['imageTopPadding', 'wide'],
    ],
    'imageTopPadding',
    [undefined, undefined, undefined],
  ],
  [
    [
      ['descriptionColor', '0xFF000001'],
      ['descriptionColor', 'red'],
    ],
    'secondaryTextColor',
    Array(3).fill(0xff000001),
  ],
  [[['leftGradientOpacity', '1,dark,0.5']], 'leftGradientOpacity', Array(3).fill([1, 0.5])],
  [[['imageAlignment', 'center']], 'imageAlignment', ['center', 'center', 'center']],
])(
  'applies the settings %j to the attribute "%s" on phones, and on tablets in portrait and in landscape',
  (settings, name, expected) => {
    const promo = promoOf(settings);
    expect(
      [phone, portraitTablet, landscapeTablet].map((screen) => promo.getAttribute(name, screen)),
    ).toEqual(expected);
  },
);

test.each<[Settings, Partial<WebPromoData>]>([
  [
    [
      ['showGradient', 'TRUE'],
      ['showTopGradient', 'TRUE'],
    ],
    { shouldShowGradient: true, showTopGradient: false },
  ],
  [[['isActionURL', 'True']], { asURL: true }],
  [
    [
      ['tagColor', '4278190335'],
      ['tagColor', 'blue'],
    ],
    { tagColor: 0xff0000ff },
  ],
  [
    [
      ['gradientColor', '-1'],
      ['gradientColor', 'blue'],
    ],
    { gradientColor: undefined },
  ],
  [[['fontWeightIndex', '9']], { fontWeightIndex: undefined }],
  [[['titles', 'x']], { title: undefined }],
])('parses the settings %j of a promotion as %j', (settings, expected) => {
  const promo = promoOf(settings);
  const names = Object.keys(expected) as (keyof WebPromoData)[];
  expect(Object.fromEntries(names.map((name) => [name, promo[name]]))).toEqual(expected);
});

test('returns the greatest height ratio of all promotions, and throws if a ratio is not a number', () => {
  const ratios = ['0.5', undefined, '0.8'].map((ratio) =>
    promoOf(ratio === undefined ? [] : [['phoneHeightRatio', ratio]]),
  );
  expect(new WebPromoDataList(ratios).heightRatio(phone)).toBe(0.8);
  expect(new WebPromoDataList(ratios).heightRatio(portraitTablet)).toBeUndefined();
  expect(() => promoOf([['phoneHeightRatio', 'high']])).toThrow('high');
});
