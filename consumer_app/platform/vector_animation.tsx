import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

export interface VectorAnimationProps {
  address: string;
  fit: 'contain' | 'cover' | 'center';
  /** False where nobody looks, and for customers who want less movement. */
  isMoving: boolean;
}

/** Plays a drawing from the network, again and again. Its code is loaded when there is one to play. */
export function VectorAnimation({ address, fit, isMoving }: VectorAnimationProps) {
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
      source={{ uri: address }}
      resizeMode={fit}
      autoPlay={isMoving}
      loop
      style={StyleSheet.absoluteFill}
    />
  );
}
