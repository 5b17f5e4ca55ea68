import { Animated, PanResponder } from 'react-native';
import { glideTo } from './motion';

const swipeDistance = 60;
const swipeSpeed = 0.7;

/** How one snack bar comes, follows a finger to the side, and goes. */
export class SnackBarMotion {
  readonly shown = new Animated.Value(0);
  readonly drag = new Animated.Value(0);
  readonly panHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx }) => Math.abs(dx) > 8,
    onPanResponderMove: (_event, { dx }) => this.drag.setValue(dx),
    onPanResponderRelease: (_event, { dx, vx }) => {
      if (Math.abs(dx) > swipeDistance || Math.abs(vx) > swipeSpeed) this.leave();
      else this.settle();
    },
    onPanResponderTerminate: () => this.settle(),
  }).panHandlers;
  private isLeaving = false;

  constructor(private readonly onGone: () => void) {}

  enter(): void {
    glideTo(this.shown, 1, 200).start();
  }

  leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    glideTo(this.shown, 0, 150).start(this.onGone);
  }

  private settle(): void {
    glideTo(this.drag, 0, 150).start();
  }
}
