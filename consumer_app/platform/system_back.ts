import { BackHandler } from 'react-native';

export interface SystemBack {
  /**
   * Adds a handler for the system's back action. Handlers are called from the latest to the first, until one returns
   * true because it has gone back. If all return false, Android leaves the app. The returned function removes the
   * handler.
   */
  listen(handler: () => boolean): () => void;
}

export const systemBack: SystemBack = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
