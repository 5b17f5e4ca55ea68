import { chromium } from '@playwright/test';
import { spawnSync } from 'node:child_process';
import { findChromium } from './find_chromium.ts';

/** What to do if `installChromium` returns false. */
export const installationHelp =
  'Install a browser with "npx playwright install --with-deps chromium", or set CHROMIUM to the path of one.';

const run = (command: string, ...args: string[]) => spawnSync(command, args, { stdio: 'ignore' });

/** Tries to start the browser: it can be installed, but lack a system library. */
const hasChromium = (): Promise<boolean> =>
  chromium.launch({ executablePath: findChromium() }).then(
    (browser) => browser.close().then(() => true),
    () => false,
  );

/** Installs Chromium if there is no browser. Returns false if that fails. */
export async function installChromium(): Promise<boolean> {
  if (await hasChromium()) return true;
  console.log('No browser was found. Installing Chromium, which can take some minutes …');
  // "--with-deps" also installs system libraries. It would prompt other users than root for a password.
  const isRoot = process.getuid?.() === 0;
  run('playwright', 'install', 'chromium', ...(isRoot ? ['--with-deps'] : []));
  if (isRoot && !findChromium()) {
    // Playwright's browser can't be downloaded, but Debian's packages may be reachable.
    run('apt-get', 'update');
    run('apt-get', 'install', '-y', 'chromium');
  }
  return hasChromium();
}

/** Installs Chromium if there is no browser. Exits with an error if that fails. */
export async function requireChromium(): Promise<void> {
  if (await installChromium()) return;
  console.error(`No browser could be installed. ${installationHelp}`);
  process.exit(1);
}
