require('react-native-gesture-handler/jestSetup');
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
require('@shopify/flash-list/jestSetup');
// Phones tell a view's size at once, unlike the preset's views.
require('react-native').View.prototype.measureLayout = (_, tell) => tell(0, 0, 390, 100);
