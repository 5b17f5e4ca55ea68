import { useEffect, useEffectEvent, useState } from 'react';
import { singleton } from '../shared/singletons';
import type { NetworkPictureProps } from './network_picture';
import { PictureCache } from './picture_cache';
import type { PictureSource } from './picture_cache';

let httpCache: RequestCache = 'default';

async function fetchPicture({ uri, headers }: PictureSource): Promise<Blob> {
  const response = await fetch(uri, { headers: { ...headers }, cache: httpCache });
  if (!response.ok) throw new Error(`The picture was answered with ${response.status}`);
  return response.blob();
}

// The pictures were fetched with the customer's token, so the next customer starts without them.
const pictureCache = singleton('customer', () => new PictureCache(fetchPicture));

export function NetworkPicture(props: NetworkPictureProps) {
  const { source } = props;
  return source.headers ? <FetchedPicture {...props} /> : <Picture {...props} url={source.uri} />;
}

function FetchedPicture(props: NetworkPictureProps) {
  const { source } = props;
  const [url, setUrl] = useState(() => pictureCache().find(source.uri));
  const fail = useEffectEvent(props.onError);

  useEffect(() => {
    let isShown = true;
    pictureCache()
      .load(source)
      .then(
        (loaded) => isShown && setUrl(loaded),
        () => isShown && fail(),
      );
    return () => {
      isShown = false;
    };
  }, [source]);

  return url !== undefined && <Picture {...props} url={url} />;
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
    onError={onError}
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

/** Pictures shown from now on come from the network again. */
export async function forgetPictures(): Promise<void> {
  httpCache = 'no-cache';
  pictureCache().dispose();
}
