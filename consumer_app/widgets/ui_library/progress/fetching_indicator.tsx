import { StyleSheet, View } from 'react-native';
import { strings } from '../../../services/string_service';
import { brandBlue } from '../../../shared/app_colors';
import { Spinner } from './spinner';

interface FetchingIndicatorProps {
  color?: string;
  strokeWidth?: number;
  size?: number;
  /** If not set, the indicator fills the height of its parent. */
  height?: number;
}

/** A spinner in the middle of the available space. */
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

/** A small spinner for a button whose action is in progress. */
export function ButtonFetchingIndicator(props: Omit<FetchingIndicatorProps, 'size' | 'height'>) {
  return <FetchingIndicator {...props} size={20} />;
}

const styles = StyleSheet.create({
  space: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
