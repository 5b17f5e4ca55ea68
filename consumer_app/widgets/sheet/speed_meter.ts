/** The speed is measured over this many milliseconds. So a finger that stops before its release has no speed. */
const remembered = 100;

/** Measures the speed of a finger in points per second. */
export class SpeedMeter {
  private samples: { place: number; time: number }[] = [];

  reset(): void {
    this.samples = [];
  }

  add(place: number, time: number): void {
    this.samples.push({ place, time });
    this.forget(time);
  }

  at(time: number): number {
    this.forget(time);
    const first = this.samples[0];
    const last = this.samples.at(-1);
    if (!first || !last || last.time === first.time) return 0;
    return ((last.place - first.place) / (last.time - first.time)) * 1000;
  }

  private forget(time: number): void {
    this.samples = this.samples.filter((sample) => time - sample.time <= remembered);
  }
}
