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
  const [kept, setKept] = useState<{ key: string; height: number }>();
  const latest = useRef<number>(undefined);

  const keep = useCallback(() => {
    const height = latest.current;
    if (!isLoaded || height === undefined) return;
    setKept({ key, height });
    preferences.writeText(key, String(height)).catch(reportError);
  }, [isLoaded, key]);
  useEffect(keep, [keep]);
  useEffect(() => {
    preferences.readText(key).then((text) => {
      if (text === undefined) return;
      setKept((now) => (now?.key === key ? now : { key, height: Number(text) }));
    }, reportError);
  }, [key]);

  return {
    storedHeight: kept?.key === key ? kept.height : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      latest.current = nativeEvent.layout.height;
      keep();
    },
  };
}
