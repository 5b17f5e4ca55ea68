import { getApp } from '@react-native-firebase/app';

export interface FirebaseApp {
  initialise(): Promise<void>;
}

export const firebaseApp: FirebaseApp = {
  async initialise() {
    // The native side makes the app before any of this code runs; without one this throws.
    getApp();
  },
};
