/** A film's open file. Reads and writes begin at `offset`, and advance it. */
export interface FilmFile {
  offset: number | null;
  readonly size: number | null;
  readBytes(length: number): Promise<Uint8Array>;
  writeBytes(bytes: Uint8Array): Promise<void>;
}

/**
 * A section of an MP4 film, which consists of nested boxes. The box begins at the offset `place` with its length and
 * kind. Its content is from `start` to `end`.
 */
interface Box {
  readonly kind: string;
  readonly place: number;
  readonly start: number;
  readonly end: number;
}

const numberIn = (bytes: Uint8Array, place: number): number =>
  new DataView(bytes.buffer, bytes.byteOffset).getUint32(place);

const textOf = (bytes: Uint8Array): string => String.fromCharCode(...bytes);

const bytesOf = (text: string): Uint8Array => Uint8Array.from(text, (sign) => sign.charCodeAt(0));

function read(film: FilmFile, start: number, end: number): Promise<Uint8Array> {
  film.offset = start;
  return film.readBytes(end - start);
}

async function write(film: FilmFile, start: number, bytes: Uint8Array): Promise<void> {
  film.offset = start;
  await film.writeBytes(bytes);
}

async function* boxesIn(film: FilmFile, start: number, end: number): AsyncGenerator<Box> {
  for (let place = start; place + 8 <= end;) {
    const head = await read(film, place, Math.min(place + 16, end));
    const length = numberIn(head, 0);
    const isLong = length === 1 && head.length === 16;
    // A length of 0 means that the box reaches to the end of the film.
    const size = isLong ? numberIn(head, 8) * 2 ** 32 + numberIn(head, 12) : length || end - place;
    const box = {
      kind: textOf(head.subarray(4, 8)),
      place,
      start: place + (isLong ? 16 : 8),
      end: place + size,
    };
    if (box.end < box.start || box.end > end) return;
    yield box;
    place = box.end;
  }
}

/**
 * Returns the names of the metadata from the `keys` box. The values are in the `ilst` box. Each value refers to its
 * name by a number, which counts from 1.
 */
async function namesIn(film: FilmFile, start: number, end: number): Promise<string[]> {
  const names: string[] = [];
  for await (const box of boxesIn(film, start, end)) {
    if (box.kind !== 'keys') continue;
    for await (const name of boxesIn(film, box.start + 8, box.end)) {
      names.push(textOf(await read(film, name.start, name.end)));
    }
  }
  return names;
}

const isPlace = (kind: string) => kind === '©xyz' || kind === 'loci';

async function cleanEntries(film: FilmFile, list: Box, names: readonly string[]): Promise<void> {
  for await (const { kind, start, end } of boxesIn(film, list.start, list.end)) {
    const number = numberIn(bytesOf(kind), 0);
    if (!isPlace(kind) && !names[number - 1]?.includes('location')) continue;
    for await (const value of boxesIn(film, start, end)) {
      // Skip the type and the language at the start of the value, 8 bytes together.
      const text = value.start + 8;
      if (text < value.end) await write(film, text, new Uint8Array(value.end - text));
    }
  }
}

async function clean(film: FilmFile, start: number, end: number): Promise<void> {
  for await (const box of boxesIn(film, start, end)) {
    if (['moov', 'trak', 'udta'].includes(box.kind)) await clean(film, box.start, box.end);
    else if (box.kind === 'meta') {
      // A `meta` box begins with a version, which is 0. iPhones leave the version out.
      const head = await read(film, box.start, Math.min(box.start + 4, box.end));
      await clean(film, box.start + (head.some(Boolean) ? 0 : 4), box.end);
    } else if (box.kind === 'ilst') {
      await cleanEntries(film, box, await namesIn(film, start, end));
    } else if (isPlace(box.kind)) {
      await write(film, box.place + 4, bytesOf('free'));
      await write(film, box.start, new Uint8Array(box.end - box.start));
    }
  }
}

/**
 * Removes the location that phones store in a film. Overwrites it with zeros, so that the file keeps its length: the
 * film refers to its pictures by their offset. Reads only the metadata, since films are large.
 */
export const removeLocation = (film: FilmFile): Promise<void> => clean(film, 0, film.size ?? 0);
