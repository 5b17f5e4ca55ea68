import type { PulledList, PullHandlers } from './pull_handlers';
import { SpeedMeter } from './speed_meter';

const minDistance = 4;

const canScroll = (element: Element) =>
  element.scrollHeight > element.clientHeight &&
  /auto|scroll/.test(getComputedStyle(element).overflowY);

/** Returns the scrollable elements from the touched one up to `area`, the innermost first. */
function scrollablesAt(touched: EventTarget | null, area: Element): Element[] {
  const found: Element[] = [];
  let element = touched instanceof Element ? touched : null;
  for (; element && element !== area; element = element.parentElement) {
    if (canScroll(element)) found.push(element);
  }
  return found;
}

const isScrolled = (touched: EventTarget | null, area: Element): boolean =>
  [...scrollablesAt(touched, area), area].some(({ scrollTop }) => scrollTop > 0);

function listAt(touched: EventTarget | null, area: Element): PulledList | undefined {
  const element = scrollablesAt(touched, area)[0];
  return (
    element && { offset: () => element.scrollTop, scrollTo: (top) => (element.scrollTop = top) }
  );
}

const isTextField = (target: EventTarget | null) =>
  target instanceof Element &&
  target.closest('input, textarea, select, [contenteditable]') !== null;

/**
 * Detects pulls by touch, mouse or wheel. The first move of a touch decides whether the gesture is a pull: browsers
 * don't let a page prevent scrolling after that.
 */
export function listenForPulls(area: HTMLElement, handlers: PullHandlers): () => void {
  let start: { x: number; y: number; target: EventTarget | null } | undefined;
  let isPulling = false;
  let pullStartY = 0;
  const speedMeter = new SpeedMeter();

  const begin = (x: number, y: number, event: Event) => {
    start = { x, y, target: event.target };
    isPulling = false;
    speedMeter.reset();
    speedMeter.add(y, event.timeStamp);
  };

  const move = (x: number, y: number, event: Event) => {
    if (!start) return;
    speedMeter.add(y, event.timeStamp);
    if (!isPulling) {
      const down = y - start.y;
      const across = Math.abs(x - start.x);
      if (Math.abs(down) < minDistance && across < minDistance) return;
      const canPull = event.cancelable && !event.defaultPrevented && Math.abs(down) > across;
      const isClaimed =
        handlers.claimsGesture?.(down > 0) ?? (down > 0 && !isScrolled(start.target, area));
      if (!canPull || !isClaimed || !handlers.onPullStart(listAt(start.target, area))) {
        start = undefined;
        return;
      }
      isPulling = true;
      pullStartY = y;
    }
    event.preventDefault();
    handlers.onPull(y - pullStartY);
  };

  const end = (event: Event, isCancelled: boolean) => {
    const wasPulling = isPulling;
    start = undefined;
    isPulling = false;
    if (!wasPulling) return;
    if (isCancelled) handlers.onPullCancel();
    else handlers.onPullEnd(speedMeter.speedAt(event.timeStamp));
  };

  const onTouchStart = (event: TouchEvent) => {
    const [touch, other] = event.touches;
    if (touch && !other) begin(touch.clientX, touch.clientY, event);
    else end(event, true);
  };
  const onTouchMove = (event: TouchEvent) => {
    const touch = event.touches[0];
    if (touch) move(touch.clientX, touch.clientY, event);
  };
  const onTouchEnd = (event: TouchEvent) => end(event, false);
  const onTouchCancel = (event: TouchEvent) => end(event, true);

  const onMouseMove = (event: MouseEvent) => {
    if (event.buttons === 0) return onMouseUp(event);
    move(event.clientX, event.clientY, event);
    if (isPulling) getSelection()?.removeAllRanges();
  };
  const onMouseUp = (event: MouseEvent) => {
    removeEventListener('mousemove', onMouseMove);
    removeEventListener('mouseup', onMouseUp);
    // After a pull with the mouse, the pressed button is still under the pointer. Suppress the click that follows.
    if (isPulling) {
      const suppressClick = (click: Event) => click.stopPropagation();
      addEventListener('click', suppressClick, { capture: true, once: true });
      setTimeout(() => removeEventListener('click', suppressClick, true));
    }
    end(event, false);
  };
  const onMouseDown = (event: MouseEvent) => {
    if (event.button !== 0 || isTextField(event.target)) return;
    begin(event.clientX, event.clientY, event);
    addEventListener('mousemove', onMouseMove);
    addEventListener('mouseup', onMouseUp);
  };
  const onDragStart = (event: Event) => event.preventDefault();
  const onWheel = (event: WheelEvent) => {
    if (!handlers.claimsGesture?.(false) || event.deltaY <= 0) return;
    if (!handlers.onPullStart(listAt(event.target, area))) return;
    event.preventDefault();
    handlers.onPull(-event.deltaY);
    handlers.onPullEnd(0);
  };

  area.addEventListener('touchstart', onTouchStart, { passive: true });
  area.addEventListener('touchmove', onTouchMove, { passive: false });
  area.addEventListener('touchend', onTouchEnd);
  area.addEventListener('touchcancel', onTouchCancel);
  area.addEventListener('mousedown', onMouseDown);
  area.addEventListener('dragstart', onDragStart);
  area.addEventListener('wheel', onWheel, { passive: false });
  return () => {
    area.removeEventListener('touchstart', onTouchStart);
    area.removeEventListener('touchmove', onTouchMove);
    area.removeEventListener('touchend', onTouchEnd);
    area.removeEventListener('touchcancel', onTouchCancel);
    area.removeEventListener('mousedown', onMouseDown);
    area.removeEventListener('dragstart', onDragStart);
    area.removeEventListener('wheel', onWheel);
    removeEventListener('mousemove', onMouseMove);
    removeEventListener('mouseup', onMouseUp);
  };
}
