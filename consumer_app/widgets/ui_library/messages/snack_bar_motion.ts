import { Animated, PanResponder } from 'react-native';
import { animateTo } from '../motion/motion';

const swipeDistance = 60;
const swipeSpeed = 0.7;

/** Animates one snack bar in and out, and lets the customer swipe it away to the side or down. */
export class SnackBarMotion {
  readonly visibility = new Animated.Value(0);
  readonly drag = new Animated.ValueXY();
  readonly panHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 8 || dy > 8,
    onPanResponderMove: (_event, { dx, dy }) =>
      this.drag.setValue(dy > Math.abs(dx) ? { x: 0, y: dy } : { x: dx, y: 0 }),
    onPanResponderRelease: (_event, { dx, dy, vx, vy }) => {
      const isFar = Math.abs(dx) > swipeDistance || dy > swipeDistance / 2;
      if (isFar || Math.abs(vx) > swipeSpeed || vy > swipeSpeed) this.leave();
      else this.settle();
    },
    onPanResponderTerminate: () => this.settle(),
  }).panHandlers;
  private isLeaving = false;

  constructor(private readonly onClosed: () => void) {}

  enter(): void {
    animateTo(this.visibility, 1, 200).start();
  }

  leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    animateTo(this.visibility, 0, 150).start(this.onClosed);
  }

  private settle(): void {
    animateTo(this.drag.x, 0, 150).start();
    animateTo(this.drag.y, 0, 150).start();
  }
}
