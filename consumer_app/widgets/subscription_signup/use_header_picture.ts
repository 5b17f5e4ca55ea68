import { useEffect, useState } from 'react';
import { prefetchPicture } from '../../platform/network_picture';
import { pictureSource } from '../../services/picture_source';
import { resultWithin } from '../../shared/http_client';
import { singleton } from '../../shared/singletons';
import { InFlight } from '../../shared/in_flight';

const longestWait = 2000;

/** The pictures that somebody has waited for. */
class HeaderPictures {
  private readonly arrivals = new InFlight<string, void>();
  private readonly arrived = new Set<string>();

  has = (address: string) => this.arrived.has(address);

  waitFor(address: string): Promise<void> {
    return this.arrivals.share(address, async () => {
      await resultWithin(longestWait, prefetchPicture(pictureSource(address)));
      this.arrived.add(address);
    });
  }
}

const headerPictures = singleton('app', () => new HeaderPictures());

/**
 * Whether a page can be shown with its header: the picture is there, has failed or has taken too long. All
 * pages of a sign-up share one, so nobody waits for it again on the next page.
 */
export function useHeaderPicture(address: string): boolean {
  const [, setArrived] = useState<string>();
  useEffect(() => {
    if (headerPictures().has(address)) return;
    let isShown = true;
    void headerPictures()
      .waitFor(address)
      .then(() => isShown && setArrived(address));
    return () => {
      isShown = false;
    };
  }, [address]);
  return headerPictures().has(address);
}
