import { useEffect, useState } from 'react';
import { prefetchPicture } from '../../platform/network_picture';
import { pictureSource } from '../../services/picture_source';
import { resultWithin } from '../../shared/http_client';
import { singleton } from '../../shared/singletons';
import { InFlight } from '../../shared/in_flight';

const maxWaitTime = 2000;

/** Caches which pictures have loaded, have failed, or have taken too long. */
class HeaderPictures {
  private readonly inFlight = new InFlight<string, void>();
  private readonly settled = new Set<string>();

  isSettled = (url: string) => this.settled.has(url);

  waitFor(url: string): Promise<void> {
    return this.inFlight.share(url, async () => {
      await resultWithin(maxWaitTime, prefetchPicture(pictureSource(url)));
      this.settled.add(url);
    });
  }
}

const headerPictures = singleton('app', () => new HeaderPictures());

/**
 * Returns true when a page can be shown with its header: the picture has loaded, has failed, or has taken too long. If
 * several pages share a picture, the app only waits for it once.
 */
export function useHeaderPicture(url: string): boolean {
  const [, setSettledUrl] = useState<string>();
  useEffect(() => {
    if (headerPictures().isSettled(url)) return;
    let isMounted = true;
    void headerPictures()
      .waitFor(url)
      .then(() => isMounted && setSettledUrl(url));
    return () => {
      isMounted = false;
    };
  }, [url]);
  return headerPictures().isSettled(url);
}
