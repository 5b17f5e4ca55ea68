import { StyleSheet, View } from 'react-native';
import { strings } from '../../../services/string_service';
import { brandBlue } from '../../../shared/app_colors';
import { Spinner } from './spinner';

interface FetchingIndicatorProps {
  color?: string;
  strokeWidth?: number;
  size?: number;
  /** Where nothing else gives it a space. */
  height?: number;
}

/** Shows that something is being fetched, in the middle of the space it is given. */
export function FetchingIndicator({
  color = brandBlue,
  strokeWidth = 4,
  size = 36,
  height,
}: FetchingIndicatorProps) {
  return (
    <View
      accessible
      role="progressbar"
      aria-busy
      aria-label={strings.shared.loading}
      style={[styles.space, height !== undefined && { flexGrow: 0, height }]}
    >
      <Spinner
        style={{
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: strokeWidth,
          borderColor: color,
          borderTopColor: 'transparent',
        }}
      />
    </View>
  );
}

/** The same, for a button whose action is running. */
export function ButtonFetchingIndicator(props: Omit<FetchingIndicatorProps, 'size' | 'height'>) {
  return <FetchingIndicator {...props} size={20} />;
}

const styles = StyleSheet.create({
  space: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
