import { spawn } from 'node:child_process';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { uploadSettings } from '../local_backend/shop/uploads/accounts.ts';

/**
 * The main file of Expo's command line. Start it with Node: Windows can't start `node_modules/.bin/expo` without a
 * shell.
 */
export const expoCli = 'node_modules/expo/bin/cli';

interface WebBuild {
  /** The scheme, host and port at which both the app and its back end are served. */
  origin: string;
  outputDir: string;
  /** The path of another program's main file, to build that program instead of the app. */
  entry?: string;
}

/** Writes deployment settings that replace the production servers for the UK by the server at `origin`. */
export async function writeLocalSettings(
  origin: string,
  file: string,
  extra: { developmentBuild?: boolean } = {},
): Promise<void> {
  const settings = JSON.parse(await readFile('config/deployment.json', 'utf8'));
  settings.backEnds['UK PROD'] = origin;
  settings.contents['UK PROD'] = origin;
  settings.websites['UK'] = origin;
  settings.videoSiteThumbnails = origin;
  settings.publicAddressEcho = `${origin}/_echo`;
  settings.isLocal = true;
  Object.assign(settings, uploadSettings(origin));
  await mkdir('dist', { recursive: true });
  await writeFile(file, JSON.stringify({ ...settings, ...extra }, null, 2));
}

/** Builds the production version of the app for browsers. */
export async function buildWeb({ origin, outputDir, entry }: WebBuild): Promise<void> {
  const settingsFile = `${outputDir}.settings.json`;
  await writeLocalSettings(origin, settingsFile);
  await runExpoQuietly(['export', '-p', 'web', '--output-dir', outputDir], {
    DEPLOYMENT_SETTINGS: settingsFile,
    ...(entry && { APP_ENTRY: entry }),
  });
}

/** Runs an Expo command. Prints its output only if it fails. */
function runExpoQuietly(args: readonly string[], env: Record<string, string>): Promise<void> {
  return new Promise((resolve, reject) => {
    const child = spawn(process.execPath, [expoCli, ...args], {
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const collect = (chunk: Buffer) => (output += chunk.toString());
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.on('error', reject);
    child.on('exit', (code) => {
      if (code === 0) resolve();
      else reject(new Error(`expo ${args.join(' ')} failed:\n${output}`));
    });
  });
}
