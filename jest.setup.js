require('react-native-gesture-handler/jestSetup');
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
require('@shopify/flash-list/jestSetup');
// Phones and browsers tell a view's size at once, unlike the preset's views.
require('react-native').View.prototype.getBoundingClientRect = () => ({ width: 390, height: 100 });
