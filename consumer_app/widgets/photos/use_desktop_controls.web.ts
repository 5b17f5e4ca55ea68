import { useEffect, useRef } from 'react';
import type { DesktopControls } from './use_desktop_controls';

const keyZoomFactor = 1.5;
const wheelSpeed = 0.002;

/** Arrow keys show the next or previous photo. The plus and minus keys and the mouse wheel zoom. */
export function useDesktopControls(controls: DesktopControls): void {
  const latest = useRef(controls);
  useEffect(() => {
    latest.current = controls;
  });
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      const { changePhoto, zoom } = latest.current;
      const actions: Record<string, (() => void) | undefined> = {
        ArrowLeft: () => changePhoto(-1),
        ArrowRight: () => changePhoto(1),
        '+': () => zoom(keyZoomFactor),
        '=': () => zoom(keyZoomFactor),
        '-': () => zoom(1 / keyZoomFactor),
      };
      const action = actions[event.key];
      if (!action || event.ctrlKey || event.metaKey || event.altKey) return;
      // Prevent the browser from also scrolling the row of photos.
      event.preventDefault();
      action();
    };
    const onWheel = (event: WheelEvent) => {
      // Leave horizontal scrolling to the browser, which then shows another photo.
      if (Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
      event.preventDefault();
      latest.current.zoom(Math.exp(-event.deltaY * wheelSpeed), {
        x: event.clientX - innerWidth / 2,
        y: event.clientY - innerHeight / 2,
      });
    };
    window.addEventListener('keydown', onKeyDown);
    window.addEventListener('wheel', onWheel, { passive: false });
    return () => {
      window.removeEventListener('keydown', onKeyDown);
      window.removeEventListener('wheel', onWheel);
    };
  }, []);
}
