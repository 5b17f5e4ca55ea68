import type { LinkedPages } from './linked_pages';

export interface ShellArguments {
  /** The path of the tab to open first. */
  initialRoute?: string;
  /** The arguments of the tab that opens first. */
  arguments?: Record<string, unknown>;
  animate?: boolean;
}

/** The routes that `openAsOnlyPage` can open, with their arguments. */
export interface NamedRoutes {
  '/login': undefined;
  /** The login page without a transition. */
  '/splash': undefined;
  /** The login page, which fades in. */
  '/animated_splash': undefined;
  '/shell': ShellArguments;
  '/onboarding': { animate?: boolean };
}

/**
 * Opens pages for blocs and services. An import of the pages would be circular, so the app installs these functions at
 * launch.
 */
interface AppPages {
  /** Closes all pages and opens this one. Does nothing if this is the login page, and it is already open. */
  openAsOnlyPage<Name extends keyof NamedRoutes>(
    name: Name,
    ...args: NamedRoutes[Name] extends undefined ? [] : [NamedRoutes[Name]]
  ): void;
  /** Preloads the tour of the app, to avoid a blank page when it opens. Resolves with false if that fails. */
  loadTour(): Promise<boolean>;
  /** Loads the routes of the pages that links can open. Loads them on demand, to speed up the launch. */
  loadLinked(): Promise<LinkedPages>;
  showLinkError(url: string): Promise<unknown>;
}

let installed: AppPages | undefined;

export function installAppPages(pages: AppPages): void {
  installed = pages;
}

export function appPages(): AppPages {
  if (!installed) throw new Error('Call installAppPages() before appPages()');
  return installed;
}
