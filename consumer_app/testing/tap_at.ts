import { screen } from '@testing-library/react-native';

const app = () =>
  screen.root!.queryAll(({ props }) => props.onStartShouldSetResponderCapture !== undefined, {
    includeSelf: true,
  })[0]!.props;

/** Starts a touch at this position. Returns true if the app ignores the touch as a double tap. */
export const pressAt = (pageX: number, pageY: number): boolean =>
  app().onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } });

/** Starts and ends a touch. Returns the same as `pressAt`. */
export function tapAt(pageX: number, pageY: number): boolean {
  const isIgnored = pressAt(pageX, pageY);
  app().onTouchEndCapture();
  return isIgnored;
}
