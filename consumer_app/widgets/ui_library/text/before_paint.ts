const waiting = new Set<() => void>();

function runAll(): void {
  const all = [...waiting];
  waiting.clear();
  for (const work of all) work();
}

/**
 * Calls `work` in the next animation frame, just before the browser paints. Measure views in `work`: measuring them
 * earlier makes the browser calculate the layout twice. Returns a function that cancels the call.
 */
export function beforePaint(work: () => void): () => void {
  if (waiting.size === 0) requestAnimationFrame(runAll);
  waiting.add(work);
  return () => void waiting.delete(work);
}
