import { useEffect, useState } from 'react';
import { prefetchPicture } from '../../platform/network_picture';
import { pictureSource } from '../../services/picture_source';
import { resultWithin } from '../../shared/http_client';
import { singleton } from '../../shared/singletons';
import { InFlight } from '../../shared/in_flight';

const longestWait = 2000;

/** Caches which pictures have loaded, have failed, or have taken too long. */
class HeaderPictures {
  private readonly arrivals = new InFlight<string, void>();
  private readonly arrived = new Set<string>();

  has = (url: string) => this.arrived.has(url);

  waitFor(url: string): Promise<void> {
    return this.arrivals.share(url, async () => {
      await resultWithin(longestWait, prefetchPicture(pictureSource(url)));
      this.arrived.add(url);
    });
  }
}

const headerPictures = singleton('app', () => new HeaderPictures());

/**
 * Returns true when a page can be shown with its header: the picture has loaded, has failed, or has taken too long. All
 * pages of a sign-up share one picture, so only the first page waits for it.
 */
export function useHeaderPicture(url: string): boolean {
  const [, setArrived] = useState<string>();
  useEffect(() => {
    if (headerPictures().has(url)) return;
    let isShown = true;
    void headerPictures()
      .waitFor(url)
      .then(() => isShown && setArrived(url));
    return () => {
      isShown = false;
    };
  }, [url]);
  return headerPictures().has(url);
}
