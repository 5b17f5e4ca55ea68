import { View } from 'react-native';
import type { VectorAnimationProps } from './vector_animation';

export const VectorAnimation = ({ url }: VectorAnimationProps) => <View testID={url} />;
