import type { Zoom } from './zoom_area';

export interface DesktopControls {
  /** Shows the next photo (1) or the previous one (-1). */
  turn: (by: 1 | -1) => void;
  zoom: Zoom;
}

/** Only browsers have these controls. Phones use gestures. */
export function useDesktopControls(_controls: DesktopControls): void {}
