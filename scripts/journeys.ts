import { spawn } from 'node:child_process';
import { appOrigin, webRoot } from '../journeys/web_build.ts';
import { buildWeb } from './build_web.ts';
import { findChromium } from './find_chromium.ts';

if (!findChromium()) {
  console.error(
    'No Chromium was found: install one with "npx playwright install chromium", or set CHROMIUM to its path.',
  );
  process.exit(1);
}
await buildWeb({ origin: appOrigin, outputDir: webRoot });
const playwright = spawn('playwright', ['test', ...process.argv.slice(2)], { stdio: 'inherit' });
playwright.on('exit', (code) => process.exit(code ?? 1));
