import { AppState } from 'react-native';

interface LifecycleCallbacks {
  onResume(): void;
  onSuspend(): void;
}

export interface AppLifecycle {
  listen(callbacks: LifecycleCallbacks): () => void;
}

export const appLifecycle: AppLifecycle = {
  listen(callbacks) {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') callbacks.onResume();
      else if (state === 'inactive' || state === 'background') callbacks.onSuspend();
    });
    return () => subscription.remove();
  },
};
