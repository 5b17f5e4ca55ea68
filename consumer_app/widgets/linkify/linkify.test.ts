import { LinkType, customersLinks, linkify } from './linkify';
import { shorten } from './shorten';

const site = 'https://tavir.example/notes';
const shown = 'tavir.example/notes';

test.each([
  ['See https://tavir.example/notes now', ['See ', [site, shown], ' now']],
  [
    'https://tavir.example/notes and www.tavir.example',
    [[site, shown], ' and ', ['www.tavir.example', 'www.tavir.example']],
  ],
  [
    'It is <a class="x" href="https://tavir.example/notes">here</a>.',
    ['It is ', [site, 'here'], '.'],
  ],
  [
    'Not <a href="/help">there</a>, but at help@tavir.example',
    ['Not ', ', but at ', ['mailto:help@tavir.example', 'help@tavir.example']],
  ],
  [
    'At https://tavir.example/notes, or (www.tavir.example/cava_(wine)).',
    [
      'At ',
      [site, shown],
      ', or (',
      ['www.tavir.example/cava_(wine)', 'www.tavir.example/cava_(wine)'],
      ').',
    ],
  ],
  [
    `At <a href="${site}" target="_blank">${site}</a>, <a class='x' href='${site}'>here</a> or ${site}`,
    ['At ', [site, site], ', ', [site, 'here'], ' or ', [site, shown]],
  ],
  [
    'Do <a href="mailto:help@tavir.example">write</a> to <https://tavir.example/notes>.',
    ['Do ', ['mailto:help@tavir.example', 'write'], ' to <', [site, shown], '>.'],
  ],
  ['', []],
  ['No link\nat all', ['No link\nat all']],
])('finds the links of %j', (text, expected) => {
  const pieces = linkify(text).map((element) =>
    element.url === undefined ? element.text : [element.url, element.text],
  );
  expect(pieces).toEqual(expected);
});

test('finds only the kinds it is asked for, and no markup in what customers write', () => {
  const text = 'a@b.example <a href="https://tavir.example">here</a>';
  expect(linkify(text, { linkTypes: [LinkType.url, LinkType.ahref] })).toEqual([
    { text: 'a@b.example ' },
    { url: 'https://tavir.example', text: 'here' },
  ]);
  expect(linkify(text, { linkTypes: customersLinks })).toEqual([{ text }]);
});

test.each([')', '(', '<a ', '<a>', 'www.', 'a@', 'a.', '"https://a'])(
  'reads a text with 100,000 times %j at once',
  (part) => {
    const start = performance.now();
    const parts = part.repeat(100_000);
    linkify(`${site}${parts} ${parts}`);
    expect(performance.now() - start).toBeLessThan(1_000);
  },
);

test.each([
  ['just letters', 350, 'a', '...'],
  ['blanks', 340, '          b', '...'],
  ['an emoji', 349, '🍷 b', '...'],
  ['an emoji of two', 347, '👩‍🌾 b', '...'],
  ['a link', 340, ` ${site} b`, ' tavir.exa...'],
])('cuts a long text at %s', (_, start, end, expected) => {
  const pieces = shorten(linkify(`${'a'.repeat(start)}${end}`), 350);
  expect(pieces.map(({ text }) => text).join('')).toBe(`${'a'.repeat(start)}${expected}`);
  expect(pieces.some(({ url }) => url !== undefined)).toBe(false);
});
