import { spawn } from 'node:child_process';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { serve } from '../local_backend/serve.ts';
import { writeLocalSettings } from './build_web.ts';

// To use the app on a phone in the same network, set this machine's address: BACK_END_HOST=192.168.1.20 npm start
const host = process.env.BACK_END_HOST ?? 'localhost';
const port = Number(process.env.BACK_END_PORT ?? 4100);
const settingsFile = 'dist/development.settings.json';

await serve({ port, host: host === 'localhost' ? undefined : '0.0.0.0' });
await writeLocalSettings(`http://${host}:${port}`, settingsFile, { developmentBuild: true });
console.log(`Back end: http://${host}:${port}`);
console.log(`Sign in: ${demoCustomer.email} ${demoCustomer.password}`);

const { CI: _, ...env } = process.env;
const expo = spawn('expo', ['start', ...process.argv.slice(2)], {
  env: { ...env, EXPO_OFFLINE: '1', DEPLOYMENT_SETTINGS: settingsFile },
  stdio: 'inherit',
});
expo.on('exit', (code) => process.exit(code ?? 0));
