import type { FirebaseApp } from './firebase_app';

export const firebaseApp: FirebaseApp = { async initialise() {} };
