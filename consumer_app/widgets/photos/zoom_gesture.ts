import { Animated, PanResponder } from 'react-native';
import type { GestureResponderEvent } from 'react-native';
import { isWithinLast } from '../../shared/is_within_last';
import { animateTo } from '../ui_library/motion/motion';
import { fittedPhoto } from './photo_transform';
import type { PhotoBounds, Point, Size } from './photo_transform';

const doubleTapTime = 300;
const tapDistance = 24;
const zoomTime = 150;

type Touches = GestureResponderEvent['nativeEvent']['touches'];

const distanceOf = ([one, other]: Touches) =>
  one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 1;

/**
 * Handles touches on a photo. Two fingers zoom the photo. A single touch or the mouse moves it while it is enlarged.
 */
export class ZoomGesture {
  readonly scale = new Animated.Value(1);
  readonly x = new Animated.Value(0);
  readonly y = new Animated.Value(0);
  private bounds: PhotoBounds | undefined;
  private onZoomed: (isZoomed: boolean) => void = () => {};
  private transform = fittedPhoto;
  private touches: Touches = [];
  private hasPinched = false;
  private lastTap = { time: 0, pageX: 0, pageY: 0 };

  constructor(private readonly page: Size) {}

  /**
   * Sets the limits for moving and zooming the photo. Pass `undefined` until the picture has loaded, to disable
   * zooming.
   */
  setBounds(bounds: PhotoBounds | undefined): void {
    this.bounds = bounds;
  }

  /**
   * Sets the function to call when the customer zooms. `isZoomed` is true while two fingers zoom the photo, and while
   * the photo is enlarged.
   */
  listen(onZoomed: (isZoomed: boolean) => void): void {
    this.onZoomed = onZoomed;
  }

  /** True if the touches zoom or move the photo. Otherwise, the gesture scrolls to the next photo. */
  private isPhotoGesture = ({ nativeEvent: { touches } }: GestureResponderEvent): boolean =>
    touches.length > 1 || this.transform.scale > 1;

  // Captures touches that zoom or move the photo, so that they don't also scroll the row of photos. On Android, a
  // capture can only block scrolling when it starts.
  readonly responder = PanResponder.create({
    onStartShouldSetPanResponderCapture: this.isPhotoGesture,
    onMoveShouldSetPanResponderCapture: this.isPhotoGesture,
    onShouldBlockNativeResponder: this.isPhotoGesture,
    onPanResponderTerminationRequest: (event) => !this.isPhotoGesture(event),
    onPanResponderGrant: () => {
      this.touches = [];
      this.hasPinched = false;
    },
    onPanResponderMove: ({ nativeEvent }) => this.handleMove([...nativeEvent.touches]),
    onPanResponderRelease: () => this.onZoomed(this.transform.scale > 1),
    onPanResponderTerminate: () => this.onZoomed(this.transform.scale > 1),
  });

  /** Zooms with an animation. Used for double taps, the keyboard and the mouse wheel. */
  readonly zoom = (factor: number, point: Point = { x: 0, y: 0 }): void => {
    if (!this.bounds) return;
    this.transform = this.bounds.zoom(this.transform, factor, point);
    for (const property of ['scale', 'x', 'y'] as const) {
      animateTo(this[property], this.transform[property], zoomTime).start();
    }
    this.onZoomed(this.transform.scale > 1);
  };

  private handleMove(touches: Touches): void {
    const previous = this.touches;
    this.touches = touches;
    if (touches.length > 1 && !this.hasPinched) {
      this.hasPinched = true;
      this.onZoomed(true);
    }
    // When a touch is added or ends, the centre of all touches changes abruptly, so don't move the photo then.
    if (!this.bounds || touches.length !== previous.length) return;
    const from = this.centreOf(previous);
    const to = this.centreOf(touches);
    const moved = this.bounds.move(this.transform, { x: to.x - from.x, y: to.y - from.y });
    this.transform = this.bounds.zoom(moved, distanceOf(touches) / distanceOf(previous), to);
    for (const property of ['scale', 'x', 'y'] as const)
      this[property].setValue(this.transform[property]);
  }

  /** A double tap enlarges the photo, or shows all of it again. */
  readonly tap = ({ pageX, pageY }: { pageX: number; pageY: number }): void => {
    const previous = this.lastTap;
    this.lastTap = { time: Date.now(), pageX, pageY };
    const distance = Math.hypot(pageX - previous.pageX, pageY - previous.pageY);
    if (!isWithinLast(doubleTapTime, previous.time) || distance > tapDistance) return;
    this.lastTap.time = 0;
    const factor =
      this.transform.scale > 1 ? 1 / this.transform.scale : (this.bounds?.maxScale ?? 1);
    this.zoom(factor, this.centreOf([{ pageX, pageY }]));
  };

  /** Returns the centre of the touches, relative to the centre of the page. The page fills the screen. */
  private centreOf(touches: readonly { pageX: number; pageY: number }[]): Point {
    const mean = (values: number[]) => values.reduce((sum, each) => sum + each, 0) / values.length;
    return {
      x: mean(touches.map(({ pageX }) => pageX)) - this.page.width / 2,
      y: mean(touches.map(({ pageY }) => pageY)) - this.page.height / 2,
    };
  }
}
