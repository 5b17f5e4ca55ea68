import { AppRegion } from '../../app_config';
import { customerTextToHtml } from '../../model/html_text';
import { FormatService } from '../../services/format_service';
import { LinkType, editableText, linkify, linkifyCustomerText } from './linkify';
import type { LinkifyElement } from './linkify';
import { shorten } from './shorten';

const site = 'https://tavir.example/notes';
const shown = 'tavir.example/notes';
const evil = 'https://evil.example/login';

beforeAll(() => void FormatService.create(() => AppRegion.uk));

/** Returns plain text as a string, and links as `[url, text]`. */
const piecesOf = (elements: LinkifyElement[]) =>
  elements.map(({ text, url }) => (url === undefined ? text : [url, text]));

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
  [
    'At <a href="mailto:a@evil.example">help@tavir.example</a>, https://www.tavir.example@evil.example/x',
    [
      'At ',
      ['mailto:a@evil.example', 'a@evil.example'],
      ', ',
      ['https://www.tavir.example@evil.example/x', 'evil.example'],
    ],
  ],
  [
    `Go <a target="_blank"href="${site}">here</a> or <a title="x href=${evil}" href=${site}>there</a>`,
    ['Go ', [site, 'here'], ' or ', [site, 'there']],
  ],
  ['', []],
  ['No link\nat all', ['No link\nat all']],
])('splits %j into text and links', (text, expected) => {
  expect(piecesOf(linkify(text))).toEqual(expected);
});

test('finds only the requested kinds of links', () => {
  const text = 'a@b.example <a href="https://tavir.example">here</a>';
  expect(linkify(text, { linkTypes: [LinkType.url, LinkType.ahref] })).toEqual([
    { text: 'a@b.example ' },
    { url: 'https://tavir.example', text: 'here' },
  ]);
});

test.each([
  [
    `<p>See <a href="${site}?a=1&amp;b=2"><b>our</b> page</a> &amp; <a href='/help'>help</a></p><br />`,
    ['See ', [`${site}?a=1&b=2`, 'our page'], ' & ', 'help'],
  ],
  [
    `&lt;a href="${evil}"&gt;tavir.example&lt;/a&gt; <a href="${site}">&lt;b&gt;</a> ${site}`,
    [`<a href="${evil}">tavir.example</a> `, [site, '<b>'], ' ', [site, shown]],
  ],
  ['&amp;lt;3 <a name="top">you</a>', ['&lt;3 ', 'you']],
  [undefined, []],
])("finds the links in a customer's text that is stored as %j", (stored, expected) => {
  expect(piecesOf(linkifyCustomerText(stored))).toEqual(expected);
});

test.each([
  ['Ask https://me@, or https://me@:80/x', 'Ask https://me@, or https://me@:80/x'],
  ['https://\\evil.example (https://).', 'https://\\evil.example (https://).'],
  ['https://\u200b\u200b', 'https://\u200b\u200b'],
  ['Log in: <a href="https://me@">tavir.example</a>', 'Log in: tavir.example'],
  ['Log in: <a href="mailto:">tavir.example</a>', 'Log in: tavir.example'],
])('shows %j as plain text, because its links lead nowhere', (text, expected) => {
  for (const elements of [linkify(text), linkifyCustomerText(text)]) {
    expect(piecesOf(elements).join('')).toBe(expected);
    expect(elements.every(({ url }) => url === undefined)).toBe(true);
  }
});

test.each([
  [
    'https://evil.example/\u200fwww.tavir.example',
    '\u2066evil.example/\u200fwww.tavir.example\u2069',
  ],
  [
    'https://www.tavir.example\u2044login.evil.example/x',
    'www.tavir.example\ufffdlogin.evil.example',
  ],
  ['https://www.t\u0430vir.example', 'www.t\ufffdvir.example'],
  ['https://www.château.example/vin', 'www.château.example/vin'],
  ['https://вино.example/x', 'вино.example/x'],
  ['https://Tavirwines.Com@evil.Example/login', 'evil.example'],
  ['https://evil.example.tavirwines.com@evil.example', 'evil.example'],
  ['https://Tavirwines.Com:443/Cava', 'Tavirwines.Com:443/Cava'],
  ['https://xn--tvirwines-1fg.com/x', 'xn--tvirwines-1fg.com/x'],
])('shows the URL %j as %j', (url, expected) => {
  expect(piecesOf(linkifyCustomerText(url))).toEqual([[url, expected]]);
});

test.each([
  ['https://www.tavir.example/login', 'evil.example'],
  ['Tavir.example', 'evil.example'],
  ['Log in at WWW.TAVIR.EXAMPLE.', 'evil.example'],
  ['evil.example.tavir.example', 'evil.example'],
  ['www.tavir.example@evil.example', 'evil.example'],
  ['www.evil.example/login', 'www.evil.example/login'],
  ['https://Tavirwines.Com@evil.Example/login', 'evil.example'],
  ['Log in: tavirwines.com/login', 'evil.example'],
  ['»tavirwines.com«', 'evil.example'],
  ['tavirwines.com\u2044login', 'evil.example'],
  ['tavirwines\uff0ecom', 'evil.example'],
  ['tavirwines.c\u200bom', 'evil.example'],
  ['tavirwines.c\u043em', 'evil.example'],
  ['(Evil.Example)', '(Evil.Example)'],
  ['our guide to St.Emilion, e.g. this', 'our guide to St.Emilion, e.g. this'],
  ['terms.pdf', 'terms.pdf'],
  ['меню.pdf', 'меню.pdf'],
  ['Our menu.it is new', 'Our menu.it is new'],
  ['اقرأ المزيد', 'اقرأ المزيد'],
  ['עוד ב evil.example/א', 'עוד ב \u2066evil.example/א\u2069'],
])('shows a link to evil.example with the text %j as %j', (words, expected) => {
  const anchor = `<a href="${evil}">${words}</a>`;
  expect([linkify(anchor), linkifyCustomerText(anchor)]).toEqual(
    Array(2).fill([{ url: evil, text: expected }]),
  );
});

test.each([
  [`See <a href="${site}?a=1&amp;b=2"><b>our</b> page</a>.`, `See our page (${site}?a=1&b=2).`],
  [
    `At <a href="${site}/">tavir.example/notes</a> &amp; <a href='/help'>help</a>`,
    `At ${site}/ & help`,
  ],
  ['<a href="mailto:a@b.example?subject=Hi">Write</a>', 'Write (a@b.example)'],
  [`<p><a href="${site}">${site}</a></p><p>New</p>`, `${site} New`],
  [`<a href="${site}">Note</a>s`, `Note (${site}) s`],
  [undefined, ''],
])('keeps the web links when a customer edits the stored text %j', (stored, text) => {
  expect(editableText(stored)).toBe(text);
  const webLinks = (storedText?: string) =>
    linkifyCustomerText(storedText).flatMap(({ url }) => (url?.startsWith('http') ? url : []));
  expect(webLinks(customerTextToHtml(text))).toEqual(webLinks(stored));
});

test.each([
  ')',
  '(',
  '.',
  '@',
  ':',
  '中',
  '<a ',
  '<a>',
  '<b>',
  'www.',
  'a@',
  'a.',
  'a ',
  '"https://a',
])('parses %j, repeated 100,000 times, within a second', (part) => {
  const start = performance.now();
  const parts = part.repeat(100_000);
  linkify(`${site}${parts} ${parts} https://${parts}`);
  linkifyCustomerText(`<a href="${site}">${parts} <b>${parts}</b></a> <a ${parts} ${parts}>x</a>`);
  expect(performance.now() - start).toBeLessThan(1_000);
});

test.each([
  ['just letters', 350, 'a', '...'],
  ['blanks', 340, '          b', '...'],
  ['an emoji', 349, '🍷 b', '...'],
  ['an emoji of two', 347, '👩‍🌾 b', '...'],
  ['a link', 340, ` ${site} b`, ' tavir.exa...'],
])(
  'leaves no half emoji, broken link or trailing space when it cuts off a text in the middle of %s',
  (_, start, end, expected) => {
    const pieces = shorten(linkify(`${'a'.repeat(start)}${end}`), 350);
    expect(pieces.map(({ text }) => text).join('')).toBe(`${'a'.repeat(start)}${expected}`);
    expect(pieces.some(({ url }) => url !== undefined)).toBe(false);
  },
);
