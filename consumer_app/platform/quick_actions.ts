import * as homeScreen from 'expo-quick-actions';

export interface QuickAction {
  type: string;
  title: string;
  /** The name of a picture among the native app's resources. */
  icon: string;
}

export interface QuickActions {
  setItems(items: readonly QuickAction[]): void;
  /** The first listener is also told the action that started the app, if one did. */
  onAction(listener: (type: string) => void): () => void;
}

let launchType = homeScreen.initial?.id;

export const quickActions: QuickActions = {
  setItems(items) {
    homeScreen
      .setItems(items.map(({ type, title, icon }) => ({ id: type, title, icon })))
      .catch((error: unknown) => console.warn('quick actions not set:', error));
  },
  onAction(listener) {
    const subscription = homeScreen.addListener((action) => listener(action.id));
    const type = launchType;
    launchType = undefined;
    if (type !== undefined) listener(type);
    return () => subscription.remove();
  },
};
