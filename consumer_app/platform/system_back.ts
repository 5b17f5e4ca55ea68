import { BackHandler } from 'react-native';

export interface SystemBack {
  /**
   * Calls the handler when the customer uses the system's back action. Return true from the handler if it has gone
   * back. If it returns false, the handler that was added before it is called. If all return false, Android leaves the
   * app. The returned function removes the handler.
   */
  listen(handler: () => boolean): () => void;
}

export const systemBack: SystemBack = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
