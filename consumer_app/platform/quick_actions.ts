import * as homeScreen from 'expo-quick-actions';
import { Linking, Platform } from 'react-native';

export interface QuickAction {
  type: string;
  title: string;
  /** The name of an image in the native app's resources. */
  icon: string;
}

export interface QuickActions {
  setItems(items: readonly QuickAction[]): void;
  /**
   * Calls the listener whenever the customer uses a quick action: a shortcut in the menu of the app's icon. Also called
   * for the quick action that launched the app.
   */
  onAction(listener: (type: string) => void): () => void;
}

const scheme = 'quickaction:';
let launchType = homeScreen.initial?.id;

/**
 * Returns the quick action that opened the app's window. On Android, reads it from the link that launched the app:
 * `LinkActivity` turns quick actions into links, since the quick actions library can miss them.
 */
async function findLaunchType(): Promise<string | undefined> {
  if (Platform.OS === 'android') {
    const link = await Linking.getInitialURL();
    return link?.startsWith(scheme) ? link.slice(scheme.length) : undefined;
  }
  const type = launchType;
  launchType = undefined;
  return type;
}

export const quickActions: QuickActions = {
  setItems(items) {
    homeScreen
      .setItems(items.map(({ type, title, icon }) => ({ id: type, title, icon })))
      .catch((error: unknown) => console.warn('The quick actions could not be set:', error));
  },
  onAction(listener) {
    const subscription = homeScreen.addListener((action) => listener(action.id));
    findLaunchType().then(
      (type) => type !== undefined && listener(type),
      (error: unknown) => console.warn('The quick action that launched the app is unknown:', error),
    );
    return () => subscription.remove();
  },
};
