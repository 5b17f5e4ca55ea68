import websitePaths from '../../consumer_app/shared/website_paths.json' with { type: 'json' };
import * as read from './read.ts';

/** What is checked, the value in the generated projects, and the expected value. */
export type Row = [name: string, found: unknown, expected: unknown];

/**
 * Returns the checks for the native projects of a release. If a new library needs a permission or a usage text, add the
 * permission or text here. The expected URLs, keys and numbers are those of `exampleSettings` in `generate.ts`.
 */
export async function tableOf(folder: string, pluginWarnings: string[]): Promise<Row[]> {
  const android = `${folder}/android/app`;
  const manifest = await read.manifest(`${android}/src/main`);
  const code = `${android}/src/main/java/com/tavirwines/consumer`;
  const ios = `${folder}/ios/TavirWines`;
  const info = read.plist(`${ios}/Info.plist`);
  const entitlements = read.plist(`${ios}/TavirWines.entitlements`);

  return [
    [
      'warnings of the config plugins',
      pluginWarnings,
      [
        // Expected: the library's plugin can't change the current AppDelegate, but `plugins/firebase_ios.js` does.
        '» ios: @react-native-firebase/app: Unable to determine correct Firebase insertion point in AppDelegate.swift. Skipping Firebase addition.',
      ],
    ],

    [
      'libraries for one platform only: Facebook login is only on Android',
      read.librariesOfOnePlatform(folder),
      ['react-native-fbsdk-next'],
    ],

    [
      'Releases refuse settings that lack a required value or have an example host',
      read.settingsRefusalsOf(folder),
      [
        undefined,
        'Error: config/release.json lacks "backEnds.UK PROD": see docs/releases.md',
        'Error: config/release.json has example hosts, such as www.tavirwines-international.example: see docs/releases.md',
      ],
    ],

    [
      'Android: permissions',
      await read.permissionsOf(manifest),
      [
        'ACCESS_COARSE_LOCATION',
        'ACCESS_NETWORK_STATE',
        'CAMERA',
        'INTERNET',
        'POST_NOTIFICATIONS',
        'READ_CONTACTS',
        'READ_EXTERNAL_STORAGE',
        'RECEIVE_BOOT_COMPLETED',
        'USE_BIOMETRIC',
        'USE_FINGERPRINT',
        'VIBRATE',
        'WAKE_LOCK',
        'WRITE_EXTERNAL_STORAGE',
      ],
    ],
    [
      'Android: permissions of libraries that the app removes',
      read.removedPermissionsOf(manifest),
      [
        'ACCESS_ADSERVICES_AD_ID',
        'ACCESS_ADSERVICES_ATTRIBUTION',
        'ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
        'ACCESS_FINE_LOCATION',
        'ACCESS_WIFI_STATE',
        'com.google.android.gms.permission.AD_ID',
        'RECORD_AUDIO',
        'SYSTEM_ALERT_WINDOW',
        'WRITE_CONTACTS',
      ],
    ],
    [
      'Android: links that open the app',
      read.androidLinksOf(manifest),
      [
        'tavirwines://',
        ...websitePaths.map((path) => `https://shop.example${path}`),
        'fb7654321://',
      ],
    ],
    [
      'Android: settings for libraries, such as keys and icons',
      read.metaDataOf(manifest, /ApplicationId|ClientToken|API_KEY|firebase.*notification/),
      {
        'com.facebook.sdk.ApplicationId': '7654321',
        'com.facebook.sdk.ClientToken': 'facebook-token',
        'com.google.android.geo.API_KEY': 'map-key',
        'com.google.firebase.messaging.default_notification_color':
          '@color/notification_icon_color',
        'com.google.firebase.messaging.default_notification_icon': '@drawable/notification_icon',
      },
    ],
    [
      'Android: the system never resends an order',
      read.find(`${code}/MainApplication.kt`, /send.*\n.*loadReactNative/),
      'sendChangesOnceOnly(this)\n    loadReactNative',
    ],
    [
      'Android: web pages get no access to camera, microphone and location',
      read.find(`${code}/MainApplication.kt`, /^ *add\(.*/m)?.trim(),
      'add(WebPages())',
    ],
    [
      'Android: a link is not followed again when the app is reopened',
      read.find(`${code}/MainActivity.kt`, /class.*\n.*onCreate.*\n.*/),
      [
        'class MainActivity : LinkActivity() {',
        '  override fun onCreate(savedInstanceState: Bundle?) {',
        '    forgetFollowedLink(savedInstanceState)',
      ].join('\n'),
    ],
    [
      'Android: tablets can launch the app in landscape',
      read.find(`${android}/src/main/AndroidManifest.xml`, /screenOrientation=.*?"/),
      undefined,
    ],
    [
      'Android: build number',
      read.find(`${android}/build.gradle`, /versionCode .*/),
      'versionCode 321',
    ],
    [
      'Android: signing',
      read.find(`${android}/build.gradle`, /new File\('.*'\)/),
      `new File('${process.cwd()}/${folder}/config/signing.properties')`,
    ],

    [
      'iOS: usage texts',
      read.usageTextsOf(info),
      {
        NSCameraUsageDescription:
          'Photograph the label of a wine to find it, and take pictures for your posts and profile.',
        NSContactsUsageDescription:
          'Find the friends among your contacts who are members already, and invite the others.',
        NSFaceIDUsageDescription: 'Use Face ID to log in and check out without your password.',
        NSLocationWhenInUseUsageDescription: 'Use your location to find the stores near you.',
        NSMicrophoneUsageDescription: 'Record the sound of films for your posts.',
        NSPhotoLibraryAddUsageDescription: 'Keep a picture from a web page among your photos.',
        NSPhotoLibraryUsageDescription: 'Choose pictures and films for your posts and profile.',
      },
    ],
    [
      'iOS: links that open the app',
      read.iosLinksOf(info, entitlements),
      ['tavirwines', 'com.tavirwines.consumer', 'applinks:shop.example'],
    ],
    [
      'iOS: pages of the website that open the app. Edit the list in docs/releases.md',
      read.iosPathsIn('docs/releases.md'),
      websitePaths,
    ],
    [
      'iOS: orientations at launch: those of phones, and the number for tablets',
      [
        info.UISupportedInterfaceOrientations,
        (info['UISupportedInterfaceOrientations~ipad'] as string[]).length,
      ],
      [['UIInterfaceOrientationPortrait'], 4],
    ],
    [
      'iOS: the class name of the scene delegate',
      [
        read.find(`${ios}/Info.plist`, /(?<=SceneDelegateClassName<\/key>\s*<string>).*(?=<)/),
        read.find(`${ios}/SceneDelegate.swift`, /@objc.*\nclass \w+/),
      ],
      ['SceneDelegate', '@objc(SceneDelegate)\nclass SceneDelegate'],
    ],
    ['iOS: build number', info.CFBundleVersion, '321'],
    [
      'iOS: signing',
      read.find(`${folder}/ios/TavirWines.xcodeproj/project.pbxproj`, /DEVELOPMENT_TEAM.*/),
      'DEVELOPMENT_TEAM = TEAM123456;',
    ],
    [
      'iOS: Firebase is not a Swift package, which cannot be linked statically',
      read.find(`${folder}/ios/Podfile`, /^\$RNFirebase.*/m),
      '$RNFirebaseDisableSPM = true',
    ],
    [
      'iOS: the quick action that launches the app reaches the library',
      read.find(`${ios}/SceneDelegate.swift`, /didFinishLaunching.*/),
      'didFinishLaunchingWithOptions: [.shortcutItem: item]',
    ],
    [
      'iOS: Firebase starts before anything else',
      read.find(`${ios}/AppDelegate.swift`, /FirebaseApp.*\n +return super/),
      'FirebaseApp.configure()\n    return super',
    ],
    [
      'iOS: responses are not cached',
      read.find(`${ios}/AppDelegate.swift`, /configuration\.urlCache.*/),
      'configuration.urlCache = nil',
    ],
  ];
}
