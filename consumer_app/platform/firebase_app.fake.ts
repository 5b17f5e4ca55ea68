import type { FirebaseApp } from './firebase_app';

interface FirebaseAppFake extends FirebaseApp {
  /** What the next initialisations come to; a promise of the test's own keeps them waiting. */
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
