import type { Zoom } from './zoom_area';

export interface DesktopControls {
  /** Shows the next photo (1) or the previous one (-1). */
  turn: (by: 1 | -1) => void;
  zoom: Zoom;
}

/**
 * In browsers, lets the customer change and zoom photos with the keyboard and the mouse wheel. Does nothing on phones,
 * which use gestures.
 */
export function useDesktopControls(_controls: DesktopControls): void {}
