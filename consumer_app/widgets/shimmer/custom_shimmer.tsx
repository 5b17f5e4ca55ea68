import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { strings } from '../../services/string_service';
import { placeholderGrey } from '../../shared/app_colors';
import { inertProps } from '../ui_library/inert_props';
import { Highlight } from './highlight';

/** Whether a view stands under a shimmer. */
export const ShimmerContext = createContext(false);

/** Before Android 10 the light would cover the outline, which stands still there. */
const canShine = Platform.OS !== 'android' || Platform.Version >= 29;

/**
 * Shows what `builder` makes: the content once it is loaded, its grey outline before. Whatever the outline is
 * drawn with, texts and pictures too, turns grey and shines.
 */
export function CustomShimmer({
  isLoaded = false,
  builder,
}: {
  isLoaded?: boolean;
  builder: (isLoaded: boolean) => ReactNode;
}) {
  const isInside = useContext(ShimmerContext);
  if (isLoaded || isInside) return builder(isLoaded);
  return (
    <View style={styles.ground}>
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
      {canShine && (
        <View style={styles.light}>
          <Highlight />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The light brightens all that is darker than itself, so it needs a white ground to leave alone.
  ground: { backgroundColor: 'white' },
  light: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    backgroundColor: placeholderGrey,
    mixBlendMode: 'lighten',
    pointerEvents: 'none',
  },
  // Tells a screen reader that something is coming, without taking part in the layout.
  notice: { position: 'absolute', width: 1, height: 1 },
});
