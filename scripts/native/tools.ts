import { execFile, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';

const run = promisify(execFile);

/** Where Android Studio installs the SDK, relative to the home folder. On Linux, that is `Android/Sdk`. */
const sdkFolders: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'Library/Android/sdk',
  win32: 'AppData/Local/Android/Sdk',
};

function exitWithError(message: string): never {
  console.error(message);
  process.exit(1);
}

const androidSdk = () =>
  process.env.ANDROID_HOME ?? join(homedir(), sdkFolders[process.platform] ?? 'Android/Sdk');

/** Returns the command `adb`: the one in the Android SDK, else the one on the PATH. Doesn't check whether it exists. */
export function findAdb(): string {
  const tools = join(androidSdk(), 'platform-tools');
  return existsSync(tools) ? join(tools, 'adb') : 'adb';
}

/** Exits if a tool for Android builds is missing. Returns the path of `adb`. */
export function requireAndroidTools(): string {
  const { JAVA_HOME } = process.env;
  const sdk = androidSdk();
  if (!existsSync(join(sdk, 'platform-tools'))) {
    exitWithError(
      `No Android SDK in ${sdk}. Install Android Studio and open it once, or set ANDROID_HOME.`,
    );
  }
  const java = JAVA_HOME ? join(JAVA_HOME, 'bin/java') : 'java';
  if (spawnSync(java, ['-version']).status !== 0) {
    exitWithError('No Java was found. Install JDK 17, or set JAVA_HOME to its folder.');
  }
  // Expo and Gradle find the SDK by this variable.
  process.env.ANDROID_HOME = sdk;
  return findAdb();
}

/** Exits if Xcode is missing, or too old for Expo's compiled libraries. */
export function requireXcode(): void {
  if (process.platform !== 'darwin') exitWithError('Only a Mac can build for iPhones.');
  const { stdout } = spawnSync('xcodebuild', ['-version'], { encoding: 'utf8' });
  const [, version = '0'] = /^Xcode (\S+)/.exec(stdout ?? '') ?? [];
  if (version.localeCompare('26.4', 'en', { numeric: true }) < 0) {
    exitWithError(`Install Xcode 26.4 or newer, and open it once.
If it is installed, select it with "sudo xcode-select -s /Applications/Xcode.app".`);
  }
}

/**
 * Forwards a port of every phone and emulator to this computer, as soon as the device is connected. Does nothing if `adb`
 * isn't installed.
 */
export function forwardPort(adb: string, port: number): void {
  const forward = async () => {
    const { stdout } = await run(adb, ['devices']);
    for (const [, device = ''] of stdout.matchAll(/^(\S+)\tdevice\r?$/gm)) {
      await run(adb, ['-s', device, 'reverse', `tcp:${port}`, `tcp:${port}`]);
    }
  };
  setInterval(() => void forward().catch(() => undefined), 2_000);
}
