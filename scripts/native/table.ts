import { find, linksOf, permissionsOf, readManifest, readPlist, usageTextsOf } from './read.ts';

/** What is compared, what the generated projects hold, and what they must hold. */
type Row = [name: string, found: unknown, expected: unknown];

/** A library that adds a permission or a text fails the check until that stands here. */
export async function tableOf(folder: string, warnings: string[]): Promise<Row[]> {
  const manifest = await readManifest(`${folder}/android/app/src/main/AndroidManifest.xml`);
  const info = readPlist(`${folder}/ios/TavirWines/Info.plist`);
  const entitlements = readPlist(`${folder}/ios/TavirWines/TavirWines.entitlements`);

  return [
    [
      'complaints of the plugins',
      warnings,
      [
        // Our own plugin places the call instead.
        '» ios: @react-native-firebase/app: Unable to determine correct Firebase insertion point in AppDelegate.swift. Skipping Firebase addition.',
        '» android: userInterfaceStyle: Install expo-system-ui in your project to enable this feature.',
      ],
    ],

    [
      'Android: permissions',
      await permissionsOf(manifest),
      [
        'ACCESS_COARSE_LOCATION',
        'ACCESS_FINE_LOCATION',
        'ACCESS_NETWORK_STATE',
        'INTERNET',
        'POST_NOTIFICATIONS',
        'READ_EXTERNAL_STORAGE',
        'RECEIVE_BOOT_COMPLETED',
        'SYSTEM_ALERT_WINDOW',
        'USE_BIOMETRIC',
        'USE_FINGERPRINT',
        'VIBRATE',
        'WAKE_LOCK',
        'WRITE_EXTERNAL_STORAGE',
      ],
    ],
    [
      'Android: links that open the app',
      linksOf(manifest),
      [
        'tavirwines://',
        'https://www.tavirwines.example',
        // Back from a login with Facebook.
        '@string/fb_login_protocol_scheme://',
      ],
    ],

    [
      'iOS: usage texts',
      usageTextsOf(info),
      {
        NSFaceIDUsageDescription: 'Use Face ID to log in and check out without your password.',
        NSLocationWhenInUseUsageDescription: 'Use your location to find the stores near you.',
      },
    ],
    [
      'iOS: links that open the app',
      entitlements['com.apple.developer.associated-domains'],
      ['applinks:www.tavirwines.example'],
    ],
    [
      'iOS: Firebase starts before anything else',
      find(`${folder}/ios/TavirWines/AppDelegate.swift`, /FirebaseApp\S+\n\s+return super/),
      'FirebaseApp.configure()\n    return super',
    ],
  ];
}
