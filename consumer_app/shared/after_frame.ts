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

/** Runs the task after the current frame was drawn. Tasks run in the order of the calls. */
export function afterFrame(task: () => void): void {
  tasks.push(task);
  if (isScheduled) return;
  isScheduled = true;
  // Run the tasks after 100 ms if no frame is drawn, such as in a hidden browser tab.
  setTimeout(runTasks, 100);
  globalThis.requestAnimationFrame?.(() => setTimeout(runTasks, 0));
}
