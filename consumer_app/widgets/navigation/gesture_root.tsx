import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Around everything that follows a finger: without it phones refuse gestures. */
export const GestureRoot = GestureHandlerRootView;
