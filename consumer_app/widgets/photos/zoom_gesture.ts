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

/** Two fingers zoom the photo, and one moves it while it is large. So does the mouse. */
export class ZoomGesture {
  readonly scale = new Animated.Value(1);
  readonly x = new Animated.Value(0);
  readonly y = new Animated.Value(0);
  private room: PhotoBounds | undefined;
  private onZoomed: (isZoomed: boolean) => void = () => {};
  private place = fittedPhoto;
  private touches: Touches = [];
  private hasPinched = false;
  private lastTap = { time: 0, pageX: 0, pageY: 0 };

  constructor(private readonly page: Size) {}

  /** Without a picture there is nothing to zoom. */
  enter(room: PhotoBounds | undefined): void {
    this.room = room;
  }

  /** Tells whether the photo needs the fingers for itself. */
  listen(onZoomed: (isZoomed: boolean) => void): void {
    this.onZoomed = onZoomed;
  }

  /** While the photo is small, one finger turns to the next one. */
  private needsFingers = ({ nativeEvent: { touches } }: GestureResponderEvent): boolean =>
    touches.length > 1 || this.place.scale > 1;

  // It takes the fingers no earlier than it needs them: only then does Android keep the row of photos still.
  readonly responder = PanResponder.create({
    onStartShouldSetPanResponderCapture: this.needsFingers,
    onMoveShouldSetPanResponderCapture: this.needsFingers,
    onShouldBlockNativeResponder: this.needsFingers,
    onPanResponderTerminationRequest: (event) => !this.needsFingers(event),
    onPanResponderGrant: () => {
      this.touches = [];
      this.hasPinched = false;
    },
    onPanResponderMove: ({ nativeEvent }) => this.follow([...nativeEvent.touches]),
    onPanResponderRelease: () => this.onZoomed(this.place.scale > 1),
    onPanResponderTerminate: () => this.onZoomed(this.place.scale > 1),
  });

  /** For the second of two quick taps, the keyboard and the wheel. */
  readonly zoom = (factor: number, point: Point = { x: 0, y: 0 }): void => {
    if (!this.room) return;
    this.place = this.room.zoom(this.place, factor, point);
    for (const part of ['scale', 'x', 'y'] as const) {
      animateTo(this[part], this.place[part], zoomTime).start();
    }
    this.onZoomed(this.place.scale > 1);
  };

  private follow(touches: Touches): void {
    const former = this.touches;
    this.touches = touches;
    if (touches.length > 1 && !this.hasPinched) {
      this.hasPinched = true;
      this.onZoomed(true);
    }
    // A finger more or less moves their middle, not the photo.
    if (!this.room || touches.length !== former.length) return;
    const from = this.middleOf(former);
    const to = this.middleOf(touches);
    const moved = this.room.move(this.place, { x: to.x - from.x, y: to.y - from.y });
    this.place = this.room.zoom(moved, distanceOf(touches) / distanceOf(former), to);
    for (const part of ['scale', 'x', 'y'] as const) this[part].setValue(this.place[part]);
  }

  /** The second of two quick taps shows the photo large, or whole again. */
  readonly tap = ({ pageX, pageY }: { pageX: number; pageY: number }): void => {
    const former = this.lastTap;
    this.lastTap = { time: Date.now(), pageX, pageY };
    const distance = Math.hypot(pageX - former.pageX, pageY - former.pageY);
    if (!isWithinLast(doubleTapTime, former.time) || distance > tapDistance) return;
    this.lastTap.time = 0;
    const factor = this.place.scale > 1 ? 1 / this.place.scale : (this.room?.largest ?? 1);
    this.zoom(factor, this.middleOf([{ pageX, pageY }]));
  };

  /** Measured from the middle of the page, which fills the screen. */
  private middleOf(touches: readonly { pageX: number; pageY: number }[]): Point {
    const mean = (values: number[]) => values.reduce((sum, each) => sum + each, 0) / values.length;
    return {
      x: mean(touches.map(({ pageX }) => pageX)) - this.page.width / 2,
      y: mean(touches.map(({ pageY }) => pageY)) - this.page.height / 2,
    };
  }
}
