import { seedScans } from './seed/scans.ts';

export type ScanName = keyof typeof seedScans;

const defaultSequence: readonly ScanName[] = ['oneWine', 'several', 'nothing'];

/**
 * Simulates the service that recognises wine labels. The result doesn't depend on the photo: by default, the first scan
 * finds one wine, the second several, the third none. Then the sequence repeats.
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
