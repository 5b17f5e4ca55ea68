import { useEffect, useEffectEvent, useState } from 'react';
import { waitForIdle } from '../shared/wait_for_idle';
import { singleton } from '../shared/singletons';
import type { NetworkPictureProps, PictureSize } from './network_picture';
import { PictureCache } from './picture_cache';
import type { PictureSource } from './picture_cache';

let httpCache: RequestCache = 'default';

let lastScroll = -Infinity;
addEventListener('scroll', () => (lastScroll = performance.now()), {
  capture: true,
  passive: true,
});

/**
 * While the customer scrolls, waits for idle time between two frames. Otherwise, new pictures would make fast scrolling
 * through a long list stutter.
 */
async function waitForIdleFrame(): Promise<void> {
  if (performance.now() - lastScroll < 1_000) await waitForIdle();
}

class Refusal extends Error {}

async function fetchPicture({ uri, headers }: PictureSource): Promise<Blob> {
  // Load pictures after texts, prices and the code of pages.
  const priority = 'low';
  const response = await fetch(uri, { headers: { ...headers }, cache: httpCache, priority });
  if (!response.ok) throw new Refusal(`The request for the picture failed with ${response.status}`);
  const picture = await response.blob();
  await waitForIdleFrame();
  return picture;
}

// Each customer has their own cache, since its pictures were loaded with that customer's token.
const pictureCache = singleton('customer', () => new PictureCache(fetchPicture));

export function NetworkPicture(props: NetworkPictureProps) {
  const { source } = props;
  return source.headers ? <FetchedPicture {...props} /> : <Picture {...props} url={source.uri} />;
}

/**
 * Returns an image element, which keeps the picture decoded for as long as the element exists. Decoding pictures again
 * makes long lists stutter.
 */
function createImage(url: string): HTMLImageElement {
  const image = new Image();
  image.src = url;
  return image;
}

function FetchedPicture(props: NetworkPictureProps) {
  const { source } = props;
  const [url, setUrl] = useState(() => pictureCache().find(source.uri));
  const onError = useEffectEvent(props.onError);

  useEffect(() => {
    let isShown = true;
    const load = async () => {
      if (pictureCache().find(source.uri) === undefined) await waitForIdleFrame();
      if (!isShown) return;
      const loadedUrl = await pictureCache().load(source);
      if (isShown) setUrl(loadedUrl);
    };
    load().catch((error: unknown) => isShown && onError(error instanceof Refusal));
    return () => {
      isShown = false;
    };
  }, [source]);

  const onPictureLoad = (size: PictureSize) => {
    pictureCache().cacheImage(source.uri, createImage);
    props.onLoad(size);
  };
  return url !== undefined && <Picture {...props} url={url} onLoad={onPictureLoad} />;
}

const Picture = ({
  url,
  fit,
  alignment,
  onLoad,
  onError,
}: NetworkPictureProps & { url: string }) => (
  <img
    src={url}
    alt=""
    draggable={false}
    decoding="async"
    onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) =>
      onLoad({ width: naturalWidth, height: naturalHeight })
    }
    onError={() => onError(false)}
    style={{
      position: 'absolute',
      inset: 0,
      width: '100%',
      height: '100%',
      objectFit: fit,
      objectPosition: alignment,
    }}
  />
);

/**
 * True if the picture is in `pictureCache`, and so can be shown at once. Always false for pictures without headers,
 * which only the browser caches.
 */
export const isPictureCached = ({ uri }: PictureSource): boolean =>
  pictureCache().find(uri) !== undefined;

export async function prefetchPicture(source: PictureSource): Promise<void> {
  const url = source.headers ? await pictureCache().load(source) : source.uri;
  await createImage(url).decode();
}

/** Makes pictures with headers load from the network again. The browser itself caches all other pictures. */
export async function clearPictureCache(): Promise<void> {
  httpCache = 'no-cache';
  pictureCache().dispose();
}
