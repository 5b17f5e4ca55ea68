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
  private readonly held = new Map<string, { url: string; size: number; image?: object }>();
  private arriving = new InFlight<string, string>();
  private size = 0;

  constructor(
    private readonly fetchPicture: Fetch,
    private readonly limit = defaultLimit,
  ) {}

  /** Returns the object URL of a cached picture. */
  find(uri: string): string | undefined {
    const picture = this.held.get(uri);
    if (!picture) return undefined;
    this.held.delete(uri);
    this.held.set(uri, picture);
    return picture.url;
  }

  async load(source: PictureSource): Promise<string> {
    const { uri } = source;
    const { arriving } = this;
    const fetchNew = async () => {
      const picture = await this.fetchPicture(source);
      if (arriving !== this.arriving)
        throw new Error('The cache was emptied while the picture was loading');
      return this.keep(uri, picture);
    };
    return this.find(uri) ?? arriving.share(uri, fetchNew);
  }

  /**
   * Calls `makeImage` with the picture's URL, and keeps the returned image for as long as the picture is cached. The
   * browser then keeps the picture decoded.
   */
  cacheImage(uri: string, makeImage: (url: string) => object): void {
    const picture = this.held.get(uri);
    if (picture) picture.image ??= makeImage(picture.url);
  }

  dispose(): void {
    this.arriving = new InFlight();
    for (const uri of this.held.keys()) this.drop(uri);
  }

  private keep(uri: string, picture: Blob): string {
    const url = URL.createObjectURL(picture);
    this.held.set(uri, { url, size: picture.size });
    this.size += picture.size;
    for (const oldest of this.held.keys()) {
      if (this.size <= this.limit || oldest === uri) break;
      this.drop(oldest);
    }
    return url;
  }

  private drop(uri: string): void {
    const picture = this.held.get(uri);
    if (!picture) return;
    this.held.delete(uri);
    this.size -= picture.size;
    URL.revokeObjectURL(picture.url);
  }
}
