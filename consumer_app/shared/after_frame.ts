import { reportError } from './error_reporter';

const tasks: (() => void)[] = [];
let isScheduled = false;

function runTasks(): void {
  if (!isScheduled) return;
  isScheduled = false;
  for (const task of tasks.splice(0)) {
    try {
      task();
    } catch (error) {
      reportError(error);
    }
  }
}

/** Runs the task after the current frame, in the order of the calls. */
export function afterFrame(task: () => void): void {
  tasks.push(task);
  if (isScheduled) return;
  isScheduled = true;
  // No frames are drawn in the background; the timer makes sure that the work still happens.
  setTimeout(runTasks, 100);
  globalThis.requestAnimationFrame?.(() => setTimeout(runTasks, 0));
}
