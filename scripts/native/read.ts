import { readFileSync } from 'node:fs';
import { glob } from 'node:fs/promises';
import plist, { type PlistObject } from '@expo/plist';
import { AndroidConfig } from 'expo/config-plugins';

// Node hands over the module with its default export still inside.
const { parse } = (plist as unknown as { default: typeof plist }).default;

type Manifest = AndroidConfig.Manifest.AndroidManifest;

export const readManifest = (file: string): Promise<Manifest> =>
  AndroidConfig.Manifest.readAndroidManifestAsync(file);

export const readPlist = (file: string): PlistObject =>
  parse(readFileSync(file, 'utf8')) as PlistObject;

/** The part of a file that a pattern finds. */
export const find = (file: string, pattern: RegExp): string | undefined =>
  readFileSync(file, 'utf8').match(pattern)?.[0];

/** What the app asks for on Android: its libraries add to that, and it can refuse what they add. */
export async function permissionsOf({ manifest }: Manifest): Promise<string[]> {
  const own = (manifest['uses-permission'] ?? []).map(({ $ }) => $);
  const names = new Set(own.map((attributes) => attributes['android:name']));
  for await (const file of glob('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml')) {
    const added = readFileSync(file, 'utf8').matchAll(/<uses-permission\s[^>]*?"([\w.]+)"/g);
    for (const [, name = ''] of added) names.add(name);
  }
  for (const attributes of own) {
    if (attributes['tools:node'] === 'remove') names.delete(attributes['android:name']);
  }
  return [...names]
    .map((name) => name.replace('android.permission.', ''))
    .sort((a, b) => a.localeCompare(b));
}

/** The addresses that open the app on Android. */
export const linksOf = ({ manifest }: Manifest): string[] =>
  (manifest.application?.[0]?.activity ?? [])
    .flatMap((activity) => activity['intent-filter'] ?? [])
    .flatMap((filter) => filter.data ?? [])
    .map(({ $ }) => `${$['android:scheme']}://${$['android:host'] ?? ''}`);

/** What an iPhone says when the app asks for something. */
export const usageTextsOf = (info: PlistObject): PlistObject =>
  Object.fromEntries(Object.entries(info).filter(([key]) => key.endsWith('UsageDescription')));
