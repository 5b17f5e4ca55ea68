import { createHash } from 'node:crypto';
import { glob, readFile, rm, writeFile } from 'node:fs/promises';
import { networkInterfaces } from 'node:os';
import { backEndPort, runExpo, startBackEnd } from './development.ts';
import { forwardPort, requireAndroidTools, requireXcode } from './native/tools.ts';

const [platform = 'android', ...args] = process.argv.slice(2);

/**
 * Generates the native project. Keeps the existing one if its sources haven't changed, because a new project takes
 * minutes to build.
 */
async function generateProject(): Promise<void> {
  const sources =
    '{app.json,app.config.js,package-lock.json,{assets,config/development,plugins}/**/*.*}';
  const hash = createHash('sha256');
  for (const file of (await Array.fromAsync(glob(sources))).sort()) {
    hash.update(await readFile(file));
  }
  const version = hash.digest('hex');
  const versionFile = `${platform}/development_version`;
  if ((await readFile(versionFile, 'utf8').catch(() => '')) === version) return;
  await rm(platform, { recursive: true, force: true });
  const code = await runExpo('prebuild', '--platform', platform);
  if (code !== 0) process.exit(code);
  await writeFile(versionFile, version);
}

/**
 * Removes the signing team from the project, so that Expo creates a new signing profile. The previous profile doesn't
 * include new iPhones. With a free account, it also expires after a week.
 */
async function removeSigningTeam(): Promise<void> {
  const file = 'ios/TavirWines.xcodeproj/project.pbxproj';
  const project = await readFile(file, 'utf8');
  await writeFile(file, project.replaceAll(/^.*DEVELOPMENT_TEAM = .*\n/gm, ''));
}

/** This computer's IP address in the local network. */
const networkAddress = (): string | undefined =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

if (platform === 'ios') {
  requireXcode();
  // With "--device", the app can run on an iPhone instead of the simulator. It then needs this computer's network
  // address.
  const isOnDevice = args.some((arg) => /^(-d|--device)\b/.test(arg));
  await startBackEnd(isOnDevice ? networkAddress() : undefined);
} else {
  const adb = requireAndroidTools();
  await startBackEnd();
  forwardPort(adb, backEndPort);
  // Launch the app by its id. By default, Expo launches it with a link, which the app would try to open as a page.
  args.push('--app-id', 'com.tavirwines.consumer');
}
await generateProject();
if (platform === 'ios') await removeSigningTeam();
process.exit(await runExpo(`run:${platform}`, ...args));
