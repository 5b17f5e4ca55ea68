import { removeLocation } from './film_location';

const place = '+51.5074-000.1278/';
const blank = '\0'.repeat(place.length);

const number = (value: number) =>
  String.fromCharCode(...[24, 16, 8, 0].map((shift) => (value >> shift) & 255));
const box = (kind: string, ...parts: string[]) => {
  const content = parts.join('');
  return number(content.length + 8) + kind + content;
};
const pictures = '+51.'.repeat(5_000);
const longBox = number(1) + 'mdat' + number(0) + number(pictures.length + 16) + pictures;

const entry = (index: number, text: string) =>
  box(number(index), box('data', number(1), number(0), text));
const names = box(
  'keys',
  number(0),
  number(2),
  box('mdta', 'com.apple.quicktime.make'),
  box('mdta', 'com.apple.quicktime.location.ISO6709'),
);

const films = {
  'from an iPhone': (where: string) =>
    box('ftyp', 'qt  ') +
    longBox +
    box(
      'moov',
      box('trak', box('tkhd', 'upright')),
      box('meta', box('hdlr', 'mdta'), names, box('ilst', entry(1, 'Apple'), entry(2, where))),
    ),
  'that was cut on a computer': (where: string) =>
    box('moov', box('meta', box('ilst', entry(2, where)), names, box('hdlr', 'mdta'))) + longBox,
  'from an Android phone': (where: string) => {
    const kindOf = (kind: string) => (where === place ? kind : 'free');
    const own = (kind: string) => box(kindOf(kind), where);
    const list = box('ilst', box('©xyz', box('data', number(1), number(0), where)));
    return (
      box('ftyp', 'mp42') +
      box(
        'moov',
        box('udta', own('©xyz'), own('loci'), box('meta', number(0), box('hdlr'), list)),
      ) +
      longBox
    );
  },
};

test.each(Object.entries(films))(
  'removes the location from a film %s, without reading its images',
  async (_, film) => {
    const bytes = Uint8Array.from(film(place), (sign) => sign.charCodeAt(0));
    let wasRead = 0;
    const file = {
      offset: 0,
      size: bytes.length,
      async readBytes(length: number) {
        wasRead += length;
        return bytes.slice(file.offset, file.offset + length);
      },
      async writeBytes(written: Uint8Array) {
        bytes.set(written, file.offset);
      },
    };
    await removeLocation(file);
    expect(Buffer.from(bytes).toString('latin1') === film(blank)).toBe(true);
    expect(wasRead).toBeLessThan(1_000);
  },
);
