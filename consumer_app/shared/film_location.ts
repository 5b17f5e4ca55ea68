/** A film's open file. Reads and writes begin at `offset`, and advance it. */
export interface FilmFile {
  offset: number | null;
  readonly size: number | null;
  readBytes(length: number): Promise<Uint8Array>;
  writeBytes(bytes: Uint8Array): Promise<void>;
}

/**
 * A part of an MP4 film, which can contain other boxes. Its length and kind are at `offset`, and its content is from
 * `start` to `end`.
 */
interface Box {
  readonly kind: string;
  readonly offset: number;
  readonly start: number;
  readonly end: number;
}

const uint32At = (bytes: Uint8Array, offset: number): number =>
  new DataView(bytes.buffer, bytes.byteOffset).getUint32(offset);

const textOf = (bytes: Uint8Array): string => String.fromCharCode(...bytes);

const bytesOf = (text: string): Uint8Array =>
  Uint8Array.from(text, (character) => character.charCodeAt(0));

function read(film: FilmFile, start: number, end: number): Promise<Uint8Array> {
  film.offset = start;
  return film.readBytes(end - start);
}

async function write(film: FilmFile, start: number, bytes: Uint8Array): Promise<void> {
  film.offset = start;
  await film.writeBytes(bytes);
}

async function* boxesIn(film: FilmFile, start: number, end: number): AsyncGenerator<Box> {
  for (let offset = start; offset + 8 <= end;) {
    const head = await read(film, offset, Math.min(offset + 16, end));
    const length = uint32At(head, 0);
    const isLong = length === 1 && head.length === 16;
    // A length of 0 means that this is the last box, which reaches to `end`.
    const size = isLong ? uint32At(head, 8) * 2 ** 32 + uint32At(head, 12) : length || end - offset;
    const box = {
      kind: textOf(head.subarray(4, 8)),
      offset,
      start: offset + (isLong ? 16 : 8),
      end: offset + size,
    };
    if (box.end < box.start || box.end > end) return;
    yield box;
    offset = box.end;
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

const isLocation = (kind: string) => kind === '©xyz' || kind === 'loci';

async function eraseLocationEntries(
  film: FilmFile,
  list: Box,
  names: readonly string[],
): Promise<void> {
  for await (const { kind, start, end } of boxesIn(film, list.start, list.end)) {
    const number = uint32At(bytesOf(kind), 0);
    if (!isLocation(kind) && !names[number - 1]?.includes('location')) continue;
    for await (const value of boxesIn(film, start, end)) {
      // Skip the type and the language at the start of the value, 8 bytes together.
      const textStart = value.start + 8;
      if (textStart < value.end)
        await write(film, textStart, new Uint8Array(value.end - textStart));
    }
  }
}

async function eraseLocations(film: FilmFile, start: number, end: number): Promise<void> {
  for await (const box of boxesIn(film, start, end)) {
    if (['moov', 'trak', 'udta'].includes(box.kind)) await eraseLocations(film, box.start, box.end);
    else if (box.kind === 'meta') {
      // Skip the version at the start of the `meta` box: 4 bytes that are 0. In films from iPhones, the version is
      // missing.
      const head = await read(film, box.start, Math.min(box.start + 4, box.end));
      await eraseLocations(film, box.start + (head.some(Boolean) ? 0 : 4), box.end);
    } else if (box.kind === 'ilst') {
      await eraseLocationEntries(film, box, await namesIn(film, start, end));
    } else if (isLocation(box.kind)) {
      await write(film, box.offset + 4, bytesOf('free'));
      await write(film, box.start, new Uint8Array(box.end - box.start));
    }
  }
}

/**
 * Removes the GPS location that phones store in a film. Overwrites it with zeros, so that the file keeps its length:
 * the film refers to its pictures by their offset. Reads only the metadata, since films are large.
 */
export const removeLocation = (film: FilmFile): Promise<void> =>
  eraseLocations(film, 0, film.size ?? 0);
