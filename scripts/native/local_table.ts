import * as read from './read.ts';
import type { Row } from './table.ts';

/**
 * Returns the checks for the native projects that `npm run android` and `npm run ios` generate. These builds need no
 * account at Firebase, and no paid one at Apple.
 */
export function localTableOf(folder: string): Row[] {
  const android = 'android/app/google-services.json';
  const ios = 'ios/TavirWines/GoogleService-Info.plist';
  const info = read.plist(`${folder}/ios/TavirWines/Info.plist`);
  const find = (file: string, pattern: RegExp) => read.find(`${folder}/${file}`, pattern);

  return [
    [
      'Firebase files for development: a key or id in another format ends the app at its start',
      [android, ios].flatMap((file) => [
        find(file, /(?<=[">])A[\w-]{38}(?=["<])/),
        find(file, /(?<=[">])1:\d+:(android|ios):[0-9a-f]+(?=["<])/),
        find(file, /(?<=[">])com\.tavirwines\.consumer(?=["<])/),
      ]),
      ['android', 'ios'].flatMap((platform) => [
        'A-key-for-development-without-a-project',
        `1:0:${platform}:0`,
        'com.tavirwines.consumer',
      ]),
    ],
    [
      'Releases refuse the Firebase files for development, whichever tool builds them',
      [
        'export:embed --platform android',
        'run:android --variant release',
        'export:embed --platform ios',
        'run:ios --configuration Release',
      ].map((command) => read.refusalOf(folder, command)),
      [android, android, ios, ios].map(
        (file) => `Error: ${file} is for development only: see "Building" in docs/releases.md`,
      ),
    ],
    [
      'Android: only development builds make requests without encryption',
      ['main', 'debug'].map((build) =>
        find(`android/app/src/${build}/AndroidManifest.xml`, /usesCleartextTraffic="true"/),
      ),
      [undefined, 'usesCleartextTraffic="true"'],
    ],
    [
      'iOS: only local hosts are reached without encryption',
      { ...(info.NSAppTransportSecurity as object) },
      { NSAllowsArbitraryLoads: false, NSAllowsLocalNetworking: true },
    ],
    [
      'iOS: why the app needs the local network',
      info.NSLocalNetworkUsageDescription,
      'Load the app and its data from your computer.',
    ],
    [
      "iOS: the identifier on iPhones ends with the developer's team, since Apple reserves it for the first one",
      find(
        'ios/TavirWines.xcodeproj/project.pbxproj',
        /(?<=PRODUCT_BUNDLE_IDENTIFIER\[sdk=iphoneos\*\]" = ").*(?=")/,
      ),
      'com.tavirwines.consumer$(DEVELOPMENT_TEAM)',
    ],
    [
      'iOS: no entitlements, since free developer accounts have none',
      Object.keys(read.plist(`${folder}/ios/TavirWines/TavirWines.entitlements`)),
      [],
    ],
  ];
}
