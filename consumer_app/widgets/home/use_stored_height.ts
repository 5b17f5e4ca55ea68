import { useCallback, useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { preferences } from '../../platform/preferences';
import { reportError } from '../../shared/error_reporter';

/**
 * Stores the height of a view on the device once the view has loaded, separately for each screen width. While the view
 * loads, reserve `storedHeight` for it, to prevent a layout shift.
 */
export function useStoredHeight(name: string, isLoaded: boolean) {
  const { width } = useWindowDimensions();
  const key = `height_of_${name}_${Math.round(width)}`;
  const [stored, setStored] = useState<{ key: string; height: number }>();
  const latestHeight = useRef<number>(undefined);

  const storeHeight = useCallback(() => {
    const height = latestHeight.current;
    if (!isLoaded || height === undefined) return;
    setStored({ key, height });
    preferences.writeText(key, String(height)).catch(reportError);
  }, [isLoaded, key]);
  useEffect(storeHeight, [storeHeight]);
  useEffect(() => {
    preferences.readText(key).then((text) => {
      if (text === undefined) return;
      setStored((current) => (current?.key === key ? current : { key, height: Number(text) }));
    }, reportError);
  }, [key]);

  return {
    storedHeight: stored?.key === key ? stored.height : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      latestHeight.current = nativeEvent.layout.height;
      storeHeight();
    },
  };
}
