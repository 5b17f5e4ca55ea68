import { getApp } from '@react-native-firebase/app';

export interface FirebaseApp {
  initialise(): Promise<void>;
}

export const firebaseApp: FirebaseApp = {
  async initialise() {
    // Native code initialises Firebase before any JavaScript runs. `getApp` throws if that has failed.
    getApp();
  },
};
