import { runExpo, startBackEnd } from './development.ts';

await startBackEnd();
process.exit(await runExpo('start', ...process.argv.slice(2)));
