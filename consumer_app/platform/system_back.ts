import { BackHandler } from 'react-native';

export interface SystemBack {
  /**
   * The newest handler is asked first; one that returns true has gone back, and nobody else is
   * asked. When none has, Android leaves the app.
   */
  listen(handler: () => boolean): () => void;
}

export const systemBack: SystemBack = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
