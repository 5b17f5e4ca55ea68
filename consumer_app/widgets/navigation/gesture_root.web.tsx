/** Browsers need no special view for gestures. */
export { View as GestureRoot } from 'react-native';
