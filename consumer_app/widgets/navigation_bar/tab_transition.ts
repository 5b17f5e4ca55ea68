import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';

// The animation when the customer opens another tab. The previous tab fades out before the new one fades in. Otherwise,
// both would be visible at once.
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
          // While a tab fades out, it moves down by 8 points. Once hidden, it returns to its original position:
          // otherwise, browsers could scroll all tabs by 8 points.
          translateY: current.progress.interpolate({
            inputRange: [-1, -0.5, 0, 0.5, 1],
            outputRange: [0, 8, 0, 8, 0],
          }),
        },
      ],
    },
  }),
};
