import { Pressable, View } from 'react-native';
import type { StoreMapProps } from './store_map';

export const StoreMap = ({ pins, label, onSelected }: StoreMapProps) => (
  <View aria-label={label}>
    {pins.map(({ id, title, description }) => (
      <Pressable
        key={id}
        role="button"
        aria-label={`${title}, ${description}`}
        onPress={() => onSelected(id)}
      />
    ))}
  </View>
);
