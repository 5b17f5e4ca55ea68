import { View } from 'react-native';
import { separatorGrey } from '../../../shared/app_colors';

export function Separator({
  spacingMultiplier = 1,
  color = separatorGrey,
  thickness = 1,
  rounded = false,
}: {
  spacingMultiplier?: number;
  color?: string;
  thickness?: number;
  rounded?: boolean;
}) {
  return (
    <View
      style={{
        alignSelf: 'stretch',
        height: thickness,
        marginVertical: 8 * spacingMultiplier,
        backgroundColor: color,
        borderRadius: rounded ? thickness / 2 : 0,
      }}
    />
  );
}

export function TableSpacingRow({ spacingMultiplier = 1 }: { spacingMultiplier?: number }) {
  return <View style={{ height: 8 * spacingMultiplier }} />;
}
