import { LinkType, linkify } from './linkify';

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
  ['', []],
  ['No link\nat all', ['No link\nat all']],
])('finds the links of %j', (text, expected) => {
  const pieces = linkify(text).map((element) =>
    element.url === undefined ? element.text : [element.url, element.text],
  );
  expect(pieces).toEqual(expected);
});

test('finds only the kinds it is asked for, and anchors always', () => {
  const text = 'a@b.example <a href="https://tavir.example">here</a>';
  expect(linkify(text, { linkTypes: [LinkType.url] })).toEqual([
    { text: 'a@b.example ' },
    { url: 'https://tavir.example', text: 'here' },
  ]);
});
