import { BackHandler } from 'react-native';

export interface SystemBack {
  /**
   * Adds a handler for the system's back action. The newest handler is called first. One that returns true has gone
   * back, and no other is called. If none does, Android leaves the app. Returns a function that removes the handler.
   */
  listen(handler: () => boolean): () => void;
}

export const systemBack: SystemBack = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
