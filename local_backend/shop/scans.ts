import { seedScans } from './seed/scans.ts';

export type ScanName = keyof typeof seedScans;

const inTurn: readonly ScanName[] = ['oneWine', 'several', 'nothing'];

/** What the recognition service finds on the photos that customers send. It does not really look at them. */
export class Scans {
  private count = 0;
  /** Comes of every scan, in place of one after the other. */
  chosen: ScanName | undefined;

  next(): readonly string[] {
    const name = this.chosen ?? inTurn[this.count % inTurn.length]!;
    this.count += 1;
    return seedScans[name];
  }
}
