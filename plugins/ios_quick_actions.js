const { readFileSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const insertionPoint = '  // Extension point for config plugins.\n';

const sceneMethod = `  override func scene(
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

// Passes the quick action that has launched the app to `expo-quick-actions`. The library reads it from the launch
// options, but iOS only passes it to the scene delegate.
module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const { platformProjectRoot, projectName } = mod.modRequest;
      const file = `${platformProjectRoot}/${projectName}/SceneDelegate.swift`;
      const code = readFileSync(file, 'utf8');
      if (code.includes(sceneMethod)) return mod;
      if (!code.includes(insertionPoint))
        throw new Error(`There is no "${insertionPoint.trim()}" in ${file}`);
      const imports = 'import UIKit\ninternal import ExpoQuickActions\n';
      writeFileSync(file, imports + code.replace(insertionPoint, sceneMethod));
      return mod;
    },
  ]);
