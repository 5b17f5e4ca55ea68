import { InFlight } from '../shared/in_flight';

export interface PictureSource {
  readonly uri: string;
  readonly headers?: Readonly<Record<string, string>>;
}

type Fetch = (source: PictureSource) => Promise<Blob>;

const defaultLimit = 24 * 1024 * 1024;

/**
 * Caches pictures that browsers can't load themselves, because the requests need headers. Views that wait for the same
 * picture share one request. A full cache drops the least recently used pictures (LRU).
 */
export class PictureCache {
  private readonly pictures = new Map<string, { url: string; size: number; image?: object }>();
  private inFlight = new InFlight<string, string>();
  private size = 0;

  constructor(
    private readonly fetchPicture: Fetch,
    private readonly limit = defaultLimit,
  ) {}

  /** Returns the object URL of a cached picture. */
  find(uri: string): string | undefined {
    const picture = this.pictures.get(uri);
    if (!picture) return undefined;
    this.pictures.delete(uri);
    this.pictures.set(uri, picture);
    return picture.url;
  }

  async load(source: PictureSource): Promise<string> {
    const { uri } = source;
    const { inFlight } = this;
    const fetchNew = async () => {
      const picture = await this.fetchPicture(source);
      if (inFlight !== this.inFlight)
        throw new Error('The cache was emptied while the picture was loading');
      return this.add(uri, picture);
    };
    return this.find(uri) ?? inFlight.share(uri, fetchNew);
  }

  /** Adds an image element to a cached picture. While this element exists, the browser keeps the picture decoded. */
  cacheImage(uri: string, makeImage: (url: string) => object): void {
    const picture = this.pictures.get(uri);
    if (picture) picture.image ??= makeImage(picture.url);
  }

  dispose(): void {
    this.inFlight = new InFlight();
    for (const uri of this.pictures.keys()) this.drop(uri);
  }

  private add(uri: string, picture: Blob): string {
    const url = URL.createObjectURL(picture);
    this.pictures.set(uri, { url, size: picture.size });
    this.size += picture.size;
    for (const oldest of this.pictures.keys()) {
      if (this.size <= this.limit || oldest === uri) break;
      this.drop(oldest);
    }
    return url;
  }

  private drop(uri: string): void {
    const picture = this.pictures.get(uri);
    if (!picture) return;
    this.pictures.delete(uri);
    this.size -= picture.size;
    URL.revokeObjectURL(picture.url);
  }
}
