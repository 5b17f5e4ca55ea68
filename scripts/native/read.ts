import { execFileSync, spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { glob } from 'node:fs/promises';
import plistModule, { type PlistObject } from '@expo/plist';
import { XML, type AndroidConfig } from 'expo/config-plugins';

// Node wraps this CommonJS module, so `parse` is one level deeper than TypeScript expects.
const { parse } = (plistModule as unknown as { default: typeof plistModule }).default;

type Manifest = AndroidConfig.Manifest.AndroidManifest['manifest'];

const textOf = (file: string): string => readFileSync(file, 'utf8');

/** Returns the first text in the file that matches the pattern. */
export const find = (file: string, pattern: RegExp): string | undefined =>
  textOf(file).match(pattern)?.[0];

export const plist = (file: string): PlistObject => parse(textOf(file)) as PlistObject;

/** Returns the texts with which iOS explains why the app needs a permission. */
export const usageTextsOf = (info: PlistObject): PlistObject =>
  Object.fromEntries(Object.entries(info).filter(([key]) => key.endsWith('UsageDescription')));

/** Returns the URL schemes and domains that open the app on iOS. */
export const iosLinksOf = (info: PlistObject, entitlements: PlistObject): string[] => {
  const types = info.CFBundleURLTypes as { CFBundleURLSchemes: string[] }[];
  const domains = entitlements['com.apple.developer.associated-domains'] as string[];
  return [...types.flatMap((type) => type.CFBundleURLSchemes), ...domains];
};

/** Returns the Android manifest. Replaces references such as `@string/app_name` by the texts. */
export async function manifest(folder: string): Promise<Manifest> {
  const strings = textOf(`${folder}/res/values/strings.xml`).matchAll(/name="(\w+)".*?>(.*?)</g);
  const values = new Map([...strings].map(([, name, value]) => [name, value]));
  const xml = textOf(`${folder}/AndroidManifest.xml`).replace(
    /@string\/(\w+)/g,
    (reference, name: string) => values.get(name) ?? reference,
  );
  return ((await XML.parseXMLAsync(xml)) as unknown as { manifest: Manifest }).manifest;
}

const sortedNames = (names: Iterable<string>): string[] =>
  [...names]
    .map((name) => name.replace('android.permission.', ''))
    .sort((a, b) => a.localeCompare(b));

const removedPermissions = (manifest: Manifest): string[] =>
  (manifest['uses-permission'] ?? [])
    .filter(({ $ }) => $['tools:node'] === 'remove')
    .map(({ $ }) => $['android:name']);

/**
 * Returns the app's permissions on Android: its own and those of the packages in `node_modules`, without the ones that
 * the app removes.
 */
export async function permissionsOf(manifest: Manifest): Promise<string[]> {
  const names = new Set(manifest['uses-permission']?.map(({ $ }) => $['android:name']));
  for await (const file of glob('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml')) {
    const added = textOf(file).matchAll(/<uses-permission\s[^>]*?"([\w.]+)"/g);
    for (const [, name = ''] of added) names.add(name);
  }
  return sortedNames(names.difference(new Set(removedPermissions(manifest))));
}

export const removedPermissionsOf = (manifest: Manifest): string[] =>
  sortedNames(removedPermissions(manifest));

/** Returns the URLs that open the app on Android. */
export const androidLinksOf = (manifest: Manifest): string[] =>
  (manifest.application?.[0]?.activity ?? [])
    .flatMap((activity) => activity['intent-filter'] ?? [])
    .flatMap((filter) => filter.data ?? [])
    .map(({ $ }) => {
      const { 'android:path': path = '', 'android:pathPattern': pattern } = $;
      const linkPath = pattern?.replace('..*', '*') ?? path;
      return `${$['android:scheme']}://${$['android:host'] ?? ''}${linkPath}`;
    });

/** Returns the website's paths that open the app on iOS, from the site association file in `docs/releases.md`. */
export const iosPathsIn = (notesFile: string): unknown[] => {
  const [file = ''] = textOf(notesFile).match(/\{\s*"applinks"[^]*?(?=```)/) ?? [];
  const [details] = JSON.parse(file).applinks.details;
  return details.components.map((component: { '/': string }) => component['/']);
};

/** Returns the `meta-data` entries of the Android manifest whose names match the pattern. They configure libraries. */
export const metaDataOf = (manifest: Manifest, pattern: RegExp): Record<string, unknown> =>
  Object.fromEntries(
    (manifest.application?.[0]?.['meta-data'] ?? [])
      .filter(({ $ }) => pattern.test($['android:name']))
      .map(({ $ }) => [$['android:name'], $['android:value'] ?? $['android:resource']]),
  );

const librariesFor = (platform: 'android' | 'ios', folder: string): Set<string> => {
  const args = ['react-native-config', '--json', '--platform', platform];
  const output = execFileSync('expo-modules-autolinking', args, {
    cwd: folder,
    encoding: 'utf8',
  });
  return new Set(Object.keys(JSON.parse(output).dependencies));
};

/** Returns the React Native libraries that only the Android app or only the iOS app contains. */
export const librariesOfOnePlatform = (folder: string): string[] => [
  ...librariesFor('android', folder).symmetricDifference(librariesFor('ios', folder)),
];

/**
 * Returns the error message with which `metro.config.js` refuses a release. `command` is the Expo command that builds
 * the release.
 */
export function refusalOf(
  folder: string,
  command: string,
  settingsFile = 'config/deployment.json',
): string | undefined {
  const { stderr } = spawnSync('node', ['metro.config.js', ...command.split(' ')], {
    cwd: folder,
    env: {
      ...process.env,
      DEPLOYMENT_SETTINGS: settingsFile,
      NODE_ENV: 'production',
    },
    encoding: 'utf8',
  });
  return /^Error: .*/m.exec(stderr)?.[0];
}

/**
 * Returns the error messages with which a release refuses three settings files: a complete one, one without the back
 * end of production, and one with an example host.
 */
export function settingsRefusalsOf(folder: string): (string | undefined)[] {
  const complete = textOf('config/deployment.json')
    .replaceAll('.example"', '.com"')
    .replace('"appStoreId": ""', '"appStoreId": "1"');
  const files = [
    complete,
    complete.replace('"UK PROD"', '"UK"'),
    complete.replace('-international.com', '-international.example'),
  ];
  return files.map((text) => {
    writeFileSync(`${folder}/config/release.json`, text);
    return refusalOf(folder, 'export:embed --platform android', 'config/release.json');
  });
}
