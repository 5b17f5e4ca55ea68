import { useEffect, useState } from 'react';
import { loadPicture } from '../../platform/network_picture';
import { pictureSource } from '../../services/picture_source';
import { singleton } from '../../shared/singletons';

const longestWait = 2000;

const asLongAsAnybodyWaits = () => new Promise<void>((resolve) => setTimeout(resolve, longestWait));

/** The pictures that somebody has waited for, or still does. */
class HeaderPictures {
  private readonly arrivals = new Map<string, Promise<void>>();
  private readonly arrived = new Set<string>();

  has = (address: string) => this.arrived.has(address);

  waitFor(address: string): Promise<void> {
    const known = this.arrivals.get(address);
    if (known) return known;
    const arrival = Promise.race([
      loadPicture(pictureSource(address)).catch(console.log),
      asLongAsAnybodyWaits(),
    ]).then(() => void this.arrived.add(address));
    this.arrivals.set(address, arrival);
    return arrival;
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
