import type { Zoom } from './zoom_area';

export interface DesktopControls {
  /** To the next photo or to the one before. */
  turn: (by: 1 | -1) => void;
  zoom: Zoom;
}

/** Phones have fingers. */
export function useDesktopControls(_controls: DesktopControls): void {}
