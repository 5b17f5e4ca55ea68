import { spawn } from 'node:child_process';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { serve } from '../local_backend/serve.ts';
import { expoCli, writeLocalSettings } from './build_web.ts';

export const backEndPort = Number(process.env.BACK_END_PORT ?? 4100);
const settingsFile = 'dist/development.settings.json';

/**
 * Starts the local back end, unless it is already running. `defaultHost` is the host at which the app reaches this
 * computer.
 */
export async function startBackEnd(defaultHost = 'localhost'): Promise<void> {
  const host = process.env.BACK_END_HOST ?? defaultHost;
  const origin = `http://${host}:${backEndPort}`;
  try {
    await serve({ port: backEndPort, host: host === 'localhost' ? undefined : '0.0.0.0' });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    if (!(await isBackEnd(origin))) {
      console.error(`Port ${backEndPort} is in use. Choose another one with BACK_END_PORT=4200.`);
      process.exit(1);
    }
  }
  await writeLocalSettings(origin, settingsFile, { developmentBuild: true });
  console.log(`Back end: ${origin}`);
  console.log(`Sign in: ${demoCustomer.email} ${demoCustomer.password}`);
}

const isBackEnd = (origin: string): Promise<boolean> =>
  fetch(`${origin}/_control/calls`).then(
    ({ ok }) => ok,
    () => false,
  );

/** Runs an Expo command for an app that uses the local back end. Returns its exit code. */
export function runExpo(...args: readonly string[]): Promise<number> {
  const { CI: _, ...env } = process.env;
  const expo = spawn(process.execPath, [expoCli, ...args], {
    env: { ...env, EXPO_OFFLINE: '1', DEPLOYMENT_SETTINGS: settingsFile },
    stdio: 'inherit',
  });
  return new Promise((resolve) => expo.on('exit', (code) => resolve(code ?? 0)));
}
