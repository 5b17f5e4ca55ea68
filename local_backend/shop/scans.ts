import { seedScans } from './seed/scans.ts';

export type ScanName = keyof typeof seedScans;

const defaultSequence: readonly ScanName[] = ['oneWine', 'several', 'nothing'];

/**
 * Simulates the recognition of wine labels. Ignores the photo: the first scan finds one wine, the second several, the
 * third none, and so on.
 */
export class Scans {
  private count = 0;
  /** Set to return the same result for every scan. */
  chosen: ScanName | undefined;

  next(): readonly string[] {
    const name = this.chosen ?? defaultSequence[this.count % defaultSequence.length]!;
    this.count += 1;
    return seedScans[name];
  }
}
