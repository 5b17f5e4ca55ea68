import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

export interface VectorAnimationProps {
  url: string;
  fit: 'contain' | 'cover' | 'center';
  /**
   * False pauses the animation. Set it to false while the animation is not visible, and for customers who prefer
   * reduced motion.
   */
  isMoving: boolean;
}

/**
 * Plays a vector animation from the network in a loop. Load this file with `import()`, since few pages need the player.
 */
export function VectorAnimation({ url, fit, isMoving }: VectorAnimationProps) {
  const view = useRef<LottieView>(null);
  const wasMoving = useRef(isMoving);
  useEffect(() => {
    if (isMoving === wasMoving.current) return;
    wasMoving.current = isMoving;
    if (isMoving) view.current?.resume();
    else view.current?.pause();
  }, [isMoving]);
  return (
    <LottieView
      ref={view}
      source={{ uri: url }}
      resizeMode={fit}
      autoPlay={isMoving}
      loop
      style={StyleSheet.absoluteFill}
    />
  );
}
