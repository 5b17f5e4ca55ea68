import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';

// The old tab leaves in the first half of the change and the new one arrives in the second, so that
// two pages never show through each other.
export const tabTransition: BottomTabNavigationOptions = {
  transitionSpec: { animation: 'timing', config: { duration: 200 } },
  sceneStyleInterpolator: ({ current }) => ({
    sceneStyle: {
      opacity: current.progress.interpolate({
        inputRange: [-1, -0.5, 0, 0.5, 1],
        outputRange: [0, 0, 1, 0, 0],
      }),
      transform: [
        {
          // Hidden tabs rest in their place: below it, browsers could scroll all tabs by the difference.
          translateY: current.progress.interpolate({
            inputRange: [-1, -0.5, 0, 0.5, 1],
            outputRange: [0, 8, 0, 8, 0],
          }),
        },
      ],
    },
  }),
};
