import { spawnSync } from 'node:child_process';
import { cp, readFile, rm, symlink, writeFile } from 'node:fs/promises';
import { basename } from 'node:path';
import { expoCli } from '../build_web.ts';

/** Placeholders for the Firebase files, which each deployment must provide. */
const firebaseFiles = {
  'google-services.json': '{}',
  'GoogleService-Info.plist': '<plist version="1.0"><dict/></plist>',
};
const exampleSettings = {
  websites: { UK: 'https://shop.example' },
  buildNumber: 321,
  androidMapKey: 'map-key',
  androidSigning: 'config/signing.properties',
  appleTeamId: 'TEAM123456',
  facebookAppId: '7654321',
  facebookClientToken: 'facebook-token',
};

/**
 * Generates both native projects in a separate folder, to leave the developer's own projects unchanged. Returns the
 * warnings of the config plugins.
 */
export async function generateNativeProjects(
  folder: string,
  { isLocal = false, hasFirebaseFiles = true } = {},
): Promise<string[]> {
  await rm(folder, { recursive: true, force: true });
  await cp('config/development', `${folder}/config/development`, { recursive: true });
  for (const file of ['app.json', 'app.config.js', 'metro.config.js']) {
    await cp(file, `${folder}/${file}`);
  }
  for (const source of ['assets', 'consumer_app', 'plugins']) {
    await symlink(`${process.cwd()}/${source}`, `${folder}/${source}`);
  }
  // Change the package name in the copy of `package.json`: Jest warns if two packages have the same name.
  const app = JSON.parse(await readFile('package.json', 'utf8'));
  await writeFile(`${folder}/package.json`, JSON.stringify({ ...app, name: basename(folder) }));
  await writeFile(
    `${folder}/config/deployment.json`,
    JSON.stringify({ ...exampleSettings, isLocal }),
  );
  for (const [name, text] of Object.entries(hasFirebaseFiles ? firebaseFiles : {})) {
    await writeFile(`${folder}/config/${name}`, text);
  }

  const { DEPLOYMENT_SETTINGS: _, ...env } = process.env;
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [expoCli, 'prebuild', folder, '--no-install'],
    {
      env: { ...env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
      encoding: 'utf8',
    },
  );
  if (status !== 0)
    throw new Error(`The native projects could not be generated:\n${stdout}${stderr}`);
  return `${stdout}\n${stderr}`.split('\n').filter((line) => line.startsWith('» '));
}
