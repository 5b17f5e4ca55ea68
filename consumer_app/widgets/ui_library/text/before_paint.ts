const waiting = new Set<() => void>();

function runAll(): void {
  const all = [...waiting];
  waiting.clear();
  for (const work of all) work();
}

/**
 * Runs with the next frame, before anything of it is seen. Whoever measures the page earlier has it laid out
 * once more.
 */
export function beforePaint(work: () => void): () => void {
  if (waiting.size === 0) requestAnimationFrame(runAll);
  waiting.add(work);
  return () => void waiting.delete(work);
}
