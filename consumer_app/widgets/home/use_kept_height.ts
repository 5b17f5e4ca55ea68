import { useCallback, useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { preferences } from '../../platform/preferences';
import { reportError } from '../../shared/error_reporter';

/**
 * How high something was at the last start, on a screen of this width. What takes that height while it
 * loads lets nothing below it jump.
 */
export function useKeptHeight(name: string, isLoaded: boolean) {
  const { width } = useWindowDimensions();
  const key = `height_of_${name}_${Math.round(width)}`;
  const [kept, setKept] = useState<{ key: string; height: number }>();
  const latest = useRef<number>(undefined);

  const keep = useCallback(() => {
    if (!isLoaded || latest.current === undefined) return;
    preferences.writeText(key, String(latest.current)).catch(reportError);
  }, [isLoaded, key]);
  useEffect(keep, [keep]);
  useEffect(() => {
    preferences
      .readText(key)
      .then((text) => text !== undefined && setKept({ key, height: Number(text) }), reportError);
  }, [key]);

  return {
    keptHeight: kept?.key === key ? kept.height : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      latest.current = nativeEvent.layout.height;
      keep();
    },
  };
}
