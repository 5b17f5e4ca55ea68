/** Browsers tell of the finger by themselves. */
export { View as GestureRoot } from 'react-native';
