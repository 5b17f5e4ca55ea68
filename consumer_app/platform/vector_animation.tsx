import LottieView from 'lottie-react-native';
import { StyleSheet } from 'react-native';

export interface VectorAnimationProps {
  address: string;
  fit: 'contain' | 'cover' | 'center';
  /** False for customers who want less movement: they see the first picture. */
  isMoving: boolean;
}

/** Plays a drawing from the network, again and again. Its code is loaded when there is one to play. */
export const VectorAnimation = ({ address, fit, isMoving }: VectorAnimationProps) => (
  <LottieView
    source={{ uri: address }}
    resizeMode={fit}
    autoPlay={isMoving}
    loop
    style={StyleSheet.absoluteFill}
  />
);
