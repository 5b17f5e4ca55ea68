import type { OperatingSystem } from './operating_system';

export const operatingSystem: { name: OperatingSystem['name']; reset(): void } = {
  name: 'android',
  reset() {
    operatingSystem.name = 'android';
  },
};
