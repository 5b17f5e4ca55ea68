import type { FirebaseApp } from './firebase_app';

interface FirebaseAppFake extends FirebaseApp {
  /** Called for each initialisation. Return a pending promise to delay it, or a rejected one to make it fail. */
  outcome: () => Promise<void>;
  reset(): void;
}

export const firebaseApp: FirebaseAppFake = {
  outcome: async () => {},
  initialise: () => firebaseApp.outcome(),
  reset() {
    firebaseApp.outcome = async () => {};
  },
};
