const { readFileSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const place = '  // Extension point for config plugins.\n';

const handOver = `  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    if let item = connectionOptions.shortcutItem {
      _ = ExpoQuickActionsAppDelegate().application(
        UIApplication.shared,
        didFinishLaunchingWithOptions: [.shortcutItem: item]
      )
    }
    super.scene(scene, willConnectTo: session, options: connectionOptions)
  }
`;

// The library looks for the quick action that opened the app in the launch options. Apps with scenes get it from the
// scene instead, so this code passes it on to the library.
module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const { platformProjectRoot, projectName } = mod.modRequest;
      const file = `${platformProjectRoot}/${projectName}/SceneDelegate.swift`;
      const code = readFileSync(file, 'utf8');
      if (code.includes(handOver)) return mod;
      if (!code.includes(place)) throw new Error(`There is no "${place.trim()}" in ${file}`);
      const imports = 'import UIKit\ninternal import ExpoQuickActions\n';
      writeFileSync(file, imports + code.replace(place, handOver));
      return mod;
    },
  ]);
