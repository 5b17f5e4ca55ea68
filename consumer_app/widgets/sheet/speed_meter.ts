/** The speed is measured over this many milliseconds. So a touch that has rested for longer has a speed of 0. */
const measuredTime = 100;

/** Measures the speed of a gesture in points per second. */
export class SpeedMeter {
  private samples: { position: number; time: number }[] = [];

  reset(): void {
    this.samples = [];
  }

  add(position: number, time: number): void {
    this.samples.push({ position, time });
    this.dropOldSamples(time);
  }

  speedAt(time: number): number {
    this.dropOldSamples(time);
    const first = this.samples[0];
    const last = this.samples.at(-1);
    if (!first || !last || last.time === first.time) return 0;
    return ((last.position - first.position) / (last.time - first.time)) * 1000;
  }

  private dropOldSamples(time: number): void {
    this.samples = this.samples.filter((sample) => time - sample.time <= measuredTime);
  }
}
