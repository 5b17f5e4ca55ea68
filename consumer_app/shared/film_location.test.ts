import { removeLocation } from './film_location';

const coordinates = '+51.5074-000.1278/';
const blank = '\0'.repeat(coordinates.length);

const uint32 = (value: number) =>
  String.fromCharCode(...[24, 16, 8, 0].map((shift) => (value >> shift) & 255));
const box = (kind: string, ...parts: string[]) => {
  const content = parts.join('');
  return uint32(content.length + 8) + kind + content;
};
const pictures = '+51.'.repeat(5_000);
const longBox = uint32(1) + 'mdat' + uint32(0) + uint32(pictures.length + 16) + pictures;

const entry = (index: number, text: string) =>
  box(uint32(index), box('data', uint32(1), uint32(0), text));
const names = box(
  'keys',
  uint32(0),
  uint32(2),
  box('mdta', 'com.apple.quicktime.make'),
  box('mdta', 'com.apple.quicktime.location.ISO6709'),
);

const films = {
  'from an iPhone': (location: string) =>
    box('ftyp', 'qt  ') +
    longBox +
    box(
      'moov',
      box('trak', box('tkhd', 'upright')),
      box('meta', box('hdlr', 'mdta'), names, box('ilst', entry(1, 'Apple'), entry(2, location))),
    ),
  'that was cut on a computer': (location: string) =>
    box('moov', box('meta', box('ilst', entry(2, location)), names, box('hdlr', 'mdta'))) + longBox,
  'from an Android phone': (location: string) => {
    const kindOf = (kind: string) => (location === coordinates ? kind : 'free');
    const locationBox = (kind: string) => box(kindOf(kind), location);
    const list = box('ilst', box('©xyz', box('data', uint32(1), uint32(0), location)));
    return (
      box('ftyp', 'mp42') +
      box(
        'moov',
        box(
          'udta',
          locationBox('©xyz'),
          locationBox('loci'),
          box('meta', uint32(0), box('hdlr'), list),
        ),
      ) +
      longBox
    );
  },
};

test.each(Object.entries(films))(
  'removes the GPS location from a film %s, and reads only the metadata',
  async (_, film) => {
    const bytes = Uint8Array.from(film(coordinates), (character) => character.charCodeAt(0));
    let bytesRead = 0;
    const file = {
      offset: 0,
      size: bytes.length,
      async readBytes(length: number) {
        bytesRead += length;
        return bytes.slice(file.offset, file.offset + length);
      },
      async writeBytes(written: Uint8Array) {
        bytes.set(written, file.offset);
      },
    };
    await removeLocation(file);
    expect(Buffer.from(bytes).toString('latin1') === film(blank)).toBe(true);
    expect(bytesRead).toBeLessThan(1_000);
  },
);
