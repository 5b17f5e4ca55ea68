import { screen } from '@testing-library/react-native';

const app = () =>
  screen.root!.queryAll(({ props }) => props.onStartShouldSetResponderCapture !== undefined, {
    includeSelf: true,
  })[0]!.props;

/** Puts a finger down there. Whether the app keeps it off what it hits, as the second of two quick taps. */
export const pressAt = (pageX: number, pageY: number): boolean =>
  app().onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } });

/** Takes the finger away again, too. */
export function tapAt(pageX: number, pageY: number): boolean {
  const isCaught = pressAt(pageX, pageY);
  app().onTouchEndCapture();
  return isCaught;
}
