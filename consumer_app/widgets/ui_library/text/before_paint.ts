const waiting = new Set<() => void>();

function runAll(): void {
  const all = [...waiting];
  waiting.clear();
  for (const work of all) work();
}

/**
 * Calls `work` in the next animation frame, before the browser paints it. Use it to measure the page: an earlier
 * measurement costs an additional layout. Returns a function that cancels the call.
 */
export function beforePaint(work: () => void): () => void {
  if (waiting.size === 0) requestAnimationFrame(runAll);
  waiting.add(work);
  return () => void waiting.delete(work);
}
