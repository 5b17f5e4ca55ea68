import { chromium } from '@playwright/test';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Returns the browser set in CHROMIUM, else one on the PATH, else the one that Playwright has installed. */
export function findChromium(): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const candidates = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROMIUM ?? '', ...candidates, chromium.executablePath()].find(
    (path) => path !== '' && existsSync(path),
  );
}
