import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Wraps the views that handle gestures. On phones, gestures don't work without it. */
export const GestureRoot = GestureHandlerRootView;
