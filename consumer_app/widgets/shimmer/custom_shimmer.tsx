import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { strings } from '../../services/string_service';
import { placeholderGrey } from '../../shared/app_colors';
import { inertProps } from '../ui_library/inert_props';
import { Highlight } from './highlight';

/** True inside the skeleton of a `CustomShimmer`. */
export const ShimmerContext = createContext(false);

/**
 * True if the device can show the light that moves across a skeleton. Before Android 10, the light would cover the
 * skeleton.
 */
const canShowHighlight = Platform.OS !== 'android' || Platform.Version >= 29;

/**
 * Renders `builder` as a shimmering grey skeleton until `isLoaded` is true, and normally after that. In the skeleton,
 * texts and pictures turn grey, too, except before Android 10.
 */
export function CustomShimmer({
  isLoaded = false,
  builder,
}: {
  isLoaded?: boolean;
  builder: (isLoaded: boolean) => ReactNode;
}) {
  const isInSkeleton = useContext(ShimmerContext);
  if (isLoaded || isInSkeleton) return builder(isLoaded);
  return (
    <View style={styles.background}>
      <View
        accessible
        role="progressbar"
        aria-busy
        aria-label={strings.shared.loading}
        style={styles.notice}
      />
      <View {...inertProps(true)}>
        <ShimmerContext value>{builder(false)}</ShimmerContext>
      </View>
      {canShowHighlight && (
        <View style={styles.light}>
          <Highlight />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Must be white: the layer on top (`mixBlendMode: 'lighten'`) would turn a dark background as grey as the skeleton.
  background: { backgroundColor: 'white' },
  light: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    backgroundColor: placeholderGrey,
    mixBlendMode: 'lighten',
    pointerEvents: 'none',
  },
  // Tells screen readers that content is loading, without affecting the layout.
  notice: { position: 'absolute', width: 1, height: 1 },
});
