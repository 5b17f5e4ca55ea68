import type { Zoom } from './zoom_area';

export interface DesktopControls {
  /** Shows the next photo (1) or the previous one (-1). */
  changePhoto: (by: 1 | -1) => void;
  zoom: Zoom;
}

/**
 * Handles the keyboard and the mouse wheel in browsers, to show other photos and to zoom. Does nothing on phones, which
 * use gestures.
 */
export function useDesktopControls(_controls: DesktopControls): void {}
