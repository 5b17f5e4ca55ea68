import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '../../services/string_service';

/** Whether a shape stands under the moving highlight. */
export const ShimmerContext = createContext(false);

/** Shows what `builder` makes: the content once it is loaded, its grey outline before. */
export function CustomShimmer({
  isLoaded,
  builder,
}: {
  isLoaded: boolean;
  builder: (isLoaded: boolean) => ReactNode;
}) {
  const isInside = useContext(ShimmerContext);
  if (isLoaded) return builder(true);
  return (
    <ShimmerContext value>
      {!isInside && (
        <View
          accessible
          role="progressbar"
          aria-busy
          aria-label={strings.shared.loading}
          style={styles.notice}
        />
      )}
      {builder(false)}
    </ShimmerContext>
  );
}

// Tells a screen reader that something is coming, without taking part in the layout.
const styles = StyleSheet.create({ notice: { position: 'absolute', width: 1, height: 1 } });
