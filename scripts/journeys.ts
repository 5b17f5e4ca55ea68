import { spawn } from 'node:child_process';
import { appOrigin, webRoot } from '../journeys/web_build.ts';
import { buildWeb } from './build_web.ts';
import { requireChromium } from './install_chromium.ts';

await requireChromium();
console.log('Building the app for the browser …');
await buildWeb({ origin: appOrigin, outputDir: webRoot });
const playwright = spawn('playwright', ['test', ...process.argv.slice(2)], { stdio: 'inherit' });
playwright.on('exit', (code) => process.exit(code ?? 1));
