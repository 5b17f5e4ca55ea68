import { View } from 'react-native';
import { separatorGrey } from '../../shared/app_colors';

/** Indicates that a sheet can be dragged. */
export const SheetHandle = ({ color = separatorGrey }: { color?: string }) => (
  <View
    style={{ alignSelf: 'center', width: 30, height: 5, borderRadius: 5, backgroundColor: color }}
  />
);
