import type { LinkedPages } from './linked_pages';

export interface ShellArguments {
  /** The path of the tab to open first … */
  initialRoute?: string;
  /** … and what to hand to it. */
  arguments?: Record<string, unknown>;
  animate?: boolean;
}

/** The routes that have a name, with the arguments that each one takes. */
export interface NamedRoutes {
  '/login': undefined;
  '/splash': undefined;
  '/animated_splash': undefined;
  '/shell': ShellArguments;
  '/onboarding': { animate?: boolean };
}

/** What blocs and services open. Pages stand above them, so the start hands these in. */
interface AppPages {
  /** Opens a named route as the only page of the app. */
  openAlone<Name extends keyof NamedRoutes>(
    name: Name,
    ...args: NamedRoutes[Name] extends undefined ? [] : [NamedRoutes[Name]]
  ): void;
  /** Loads the tour before it opens, so that nothing blank comes first. False when that failed. */
  loadTour(): Promise<boolean>;
  /** All areas have a page among them, so that the start does without. */
  loadLinked(): Promise<LinkedPages>;
  showLinkError(address: string): Promise<unknown>;
}

let installed: AppPages | undefined;

export function installAppPages(pages: AppPages): void {
  installed = pages;
}

export function appPages(): AppPages {
  if (!installed) throw new Error('The pages have not been handed in yet');
  return installed;
}
