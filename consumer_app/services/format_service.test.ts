import { AppRegion } from '../app_config';
import { FormatService } from './format_service';

const { uk, usa, aus } = AppRegion;
const elsewhere = 'AppRegion.elsewhere' as AppRegion;

let region = uk;
const service = new FormatService(() => region);

beforeEach(() => {
  region = uk;
});

test('throws if `instance` is called before `create`', () => {
  expect(() => FormatService.instance()).toThrow('before it was created');
  const created = FormatService.create(() => uk);
  expect(FormatService.instance()).toBe(created);
});

test.each([
  [uk, 'GBP', '£', '£9.50', '9 March 2026', '09-03-2026'],
  [usa, 'USD', '$', '$9.50', 'March 9 2026', '03-09-2026'],
  [aus, 'AUD', '$', '$9.50', 'March 9 2026', '03-09-2026'],
  [elsewhere, 'GBP', '', '£9.50', 'March 9 2026', '03-09-2026'],
])(
  'uses the currency and the date formats of %s after a change of region',
  (changed, code, symbol, money, long, hyphened) => {
    const date = new Date(2026, 2, 9);
    region = changed;
    expect([
      service.currencyIsoCode,
      service.currencySymbol,
      service.currencyFormatter.format(9.5),
      service.longDate.format(date),
      service.shortDateHyphen.format(date),
    ]).toEqual([code, symbol, money, long, hyphened]);
  },
);

test.each([
  [0, '£0.00', '£0'],
  [1.005, '£1.01', '£1'],
  [0.07, '£0.07', '£0'],
  [8.5, '£8.50', '£9'],
  [999.995, '£1,000.00', '£1,000'],
  [1234567.891, '£1,234,567.89', '£1,234,568'],
  [-5, '-£5.00', '-£5'],
  [-0.001, '£0.00', '£0'],
])('formats %d as money', (value, exact, rounded) => {
  expect(service.currencyFormatter.format(value)).toBe(exact);
  expect(service.noDecimalCurrencyFormatter.format(value)).toBe(rounded);
});

test.each([
  [0, '0'],
  [100, '100'],
  [1234, '1,234'],
  [1000000, '1,000,000'],
  [-1234.5, '-1,234.5'],
  [2.0005, '2.001'],
])('formats %d as a number', (value, text) => expect(service.formatNumber(value)).toBe(text));

test.each([
  ['time', '12:05 am', '1:30 pm'],
  ['shortDateSubmission', '01/05/2026', '30/09/2009'],
  ['longMonthYear', 'May 2026', 'September 2009'],
  ['shortDateMonthYear', '01 May 26', '30 Sept 09'],
  ['abbreviatedDate', '1 May 2026', '30 Sept 2009'],
  ['monthYear', '05/26', '09/09'],
] as const)('formats dates with `%s`', (name, midnight, afternoon) => {
  expect(service[name].format(new Date(2026, 4, 1, 0, 5))).toBe(midnight);
  expect(service[name].format(new Date(2009, 8, 30, 13, 30))).toBe(afternoon);
});

test.each([
  [{ numberOfRatings: 1234, buyAgainPercentage: 57 }, '57% of 1,234'],
  [{ numberOfRatings: 3, buyAgainPercentage: 100, hideRatings: false }, '100% of 3'],
  [{ numberOfRatings: 3, buyAgainPercentage: 100, hideRatings: true }, ''],
  [{ numberOfRatings: 3 }, ''],
  [{ numberOfRatings: 0, buyAgainPercentage: 0 }, ''],
])('formats the rating of %j', (product, text) => expect(service.formatRating(product)).toBe(text));

test.each([
  [0.85, '85% match'],
  [0.57, '57% match'],
  [0.285, '29% match'],
  [0, '0% match'],
  [undefined, ''],
])('formats the recommendation score %d', (recommendationScore, text) =>
  expect(service.formatRecommendationScore({ recommendationScore })).toBe(text),
);

test('adds "st", "nd", "rd" or "th" to the day of a month', () => {
  const days = [1, 2, 3, 4, 10, 11, 12, 13, 20, 21, 22, 23, 30, 31];
  expect(days.map((day) => service.appendDaySuffix(day)).join(' ')).toBe(
    '1st 2nd 3rd 4th 10th 11th 12th 13th 20th 21st 22nd 23rd 30th 31st',
  );
});

test.each([
  [undefined, ''],
  ['   ', ''],
  ['N/A', ''],
  ['&amp;rsquo;', "'"],
  ['Cheese &\rwine', 'Cheese  wine'],
  ['Hello<br/>world <b>now</b>', 'Hello\nworld now'],
  ['Hello&lt;br/&gt;world &lt;b&gt;now&lt;/b&gt;', 'Hello\nworld now'],
  ['a<br />b<br> c<br>d<br >e', 'a\nb\nc\nd\ne'],
  [
    '<p> See <a href="https://x.example/">this</a> </p>',
    'See <a href="https://x.example/">this</a>',
  ],
  ['Ros&eacute; &#163;5 &#x2013; &copy 2026', 'Rosé £5 – © 2026'],
  ['https://x.example/?a=1&region=uk&copy=2', 'https://x.example/?a=1&region=uk&copy=2'],
  ['I <3 wine -&gt; buy it', 'I <3 wine -> buy it'],
  ['It\u2019s', 'It\u2019s'],
])("converts the back end's text %j to plain text", (text, readable) =>
  expect(service.formatHtml(text)).toBe(readable),
);

test.each([
  ['I &lt;3 this wine -&gt; buy it', 'I <3 this wine -> buy it'],
  [
    'Fish &amp;amp; <b>chips</b>,<br />it&rsquo;s ’t &lt;b&gt;great&lt;/b&gt;',
    "Fish &amp; chips,\nit's 't <b>great</b>",
  ],
  ['n/a', 'n/a'],
  ['at \u2067\u202eelpmaxe.live&#8238;&#x2066;\u2069', 'at elpmaxe.live'],
])('converts the stored text %j back to what the customer typed', (text, readable) =>
  expect(service.formatWritten(text)).toBe(readable),
);

test('replaces typographic apostrophes and Windows-1252 characters only if requested', () => {
  const text = 'It\u2019s Ann\u0092s\u0085 5\u00966\u2026';
  expect(service.formatHtml(text, { replaceApostrophes: true })).toBe("It's Ann's… 5–6…");
  expect(service.formatHtml(text)).toBe(text);
});

test.each([
  [undefined, false],
  ['', false],
  ['.', false],
  ['..', true],
  ['n/A', false],
  ['n/a yet', true],
  ['Awaiting copy from buyer', false],
  ['Sorry, CONTENT NOT FOUND', false],
])('detects whether %j has content', (text, expected) =>
  expect(service.hasContent(text)).toBe(expected),
);

test.each([
  ['filterWineType', 'Red & White', 'Red+%26+White'],
  ['filterGrape', 'Pinot+Noir%7CMerlot', 'Pinot Noir|Merlot'],
  ['filterMaker', 'L%27Ami%2FFils+%27', "L'Ami/Fils '"],
])('converts the value of the filter %s for a search request', (filterName, value, converted) =>
  expect(service.formatFilter({ filterName }, value)).toBe(converted),
);

test("returns the first word of a customer's name as their first name", () => {
  expect(['Ann Lee Hall', 'Ann'].map((name) => service.userFirstName(name))).toEqual([
    'Ann',
    'Ann',
  ]);
});
