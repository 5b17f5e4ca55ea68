import { screen } from '@testing-library/react-native';

/** Puts a finger down there. Whether the app keeps it off what it hits, as the second of two quick taps. */
export function tapAt(pageX: number, pageY: number): boolean {
  const [app] = screen.root!.queryAll(
    ({ props }) => props.onStartShouldSetResponderCapture !== undefined,
    { includeSelf: true },
  );
  return app!.props.onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } });
}
