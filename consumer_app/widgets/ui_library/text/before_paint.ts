const queued = new Set<() => void>();

function runAll(): void {
  const all = [...queued];
  queued.clear();
  for (const callback of all) callback();
}

/**
 * Calls `callback` in the next animation frame, just before the browser paints. Measure views in `callback`:
 * measuring them earlier makes the browser calculate the layout twice. Returns a function that cancels the call.
 */
export function beforePaint(callback: () => void): () => void {
  if (queued.size === 0) requestAnimationFrame(runAll);
  queued.add(callback);
  return () => void queued.delete(callback);
}
