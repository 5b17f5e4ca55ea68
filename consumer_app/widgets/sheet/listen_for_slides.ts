/**
 * Calls `onSlide` at each movement of a touch or mouse that has pressed the element, and at its release. `x` is the
 * distance from the element's left edge.
 */
export function listenForSlides(element: HTMLElement, onSlide: (x: number) => void): () => void {
  const reportPosition = (event: PointerEvent) =>
    onSlide(event.clientX - element.getBoundingClientRect().left);
  const onDown = (event: PointerEvent) => element.setPointerCapture(event.pointerId);
  const onMove = (event: PointerEvent) => {
    if (element.hasPointerCapture(event.pointerId)) reportPosition(event);
  };
  // Prevents a surrounding sheet from treating the slide as a pull.
  const stopPropagation = (event: Event) => event.stopPropagation();

  const listeners = {
    pointerdown: onDown,
    pointermove: onMove,
    pointerup: onMove,
    touchstart: stopPropagation,
    mousedown: stopPropagation,
  };
  for (const [name, listener] of Object.entries(listeners))
    element.addEventListener(name, listener as EventListener);
  return () => {
    for (const [name, listener] of Object.entries(listeners))
      element.removeEventListener(name, listener as EventListener);
  };
}
