import { BackHandler } from 'react-native';

export interface SystemBack {
  /**
   * Adds a handler for the system's back action, and returns a function that removes the handler. Return true from the
   * handler if it has gone back. Otherwise, the next older handler is called. Without any, Android leaves the app.
   */
  listen(handler: () => boolean): () => void;
}

export const systemBack: SystemBack = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
