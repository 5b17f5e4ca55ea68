// The light build runs no scripts from animation files.
import player from 'lottie-web/build/player/lottie_light';
import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef, useState } from 'react';
import { reportError } from '../shared/error_reporter';
import type { VectorAnimationProps } from './vector_animation';

const fits = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', center: 'xMidYMid meet' };

export function VectorAnimation({ url, fit, isMoving }: VectorAnimationProps) {
  const container = useRef<HTMLDivElement>(null);
  const [animation, setAnimation] = useState<AnimationItem>();
  useEffect(() => {
    let loaded: AnimationItem | undefined;
    let isShown = true;
    const play = async () => {
      const animationData = await (await fetch(url)).json();
      if (!isShown) return;
      loaded = player.loadAnimation({
        container: container.current!,
        renderer: 'svg',
        animationData,
        autoplay: false,
        rendererSettings: { preserveAspectRatio: fits[fit] },
      });
      setAnimation(loaded);
    };
    play().catch(reportError);
    return () => {
      isShown = false;
      loaded?.destroy();
      setAnimation(undefined);
    };
  }, [url, fit]);
  useEffect(() => {
    if (isMoving) animation?.play();
    else animation?.pause();
  }, [animation, isMoving]);
  return <div ref={container} style={{ position: 'absolute', inset: 0 }} />;
}
