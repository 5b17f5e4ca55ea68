import type { AppConfig } from '../app_config';
import { AppRegion } from '../app_config';

const regionNames: Record<AppRegion, string> = {
  [AppRegion.uk]: 'uk',
  [AppRegion.usa]: 'usa',
  [AppRegion.aus]: 'aus',
};

/** The region that this build serves. */
export class RegionService {
  private static shared: RegionService | undefined;

  private constructor(private readonly readConfig: () => AppConfig) {}

  static create(readConfig: () => AppConfig): RegionService {
    return (this.shared = new RegionService(readConfig));
  }

  static instance(): RegionService {
    if (!this.shared) throw new Error('RegionService has not been created yet');
    return this.shared;
  }

  get region(): AppRegion {
    return this.readConfig().region;
  }

  /** The region's name in content paths. */
  get regionString(): string {
    return regionNames[this.region];
  }
}
