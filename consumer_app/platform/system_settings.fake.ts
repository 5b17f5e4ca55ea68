import type { SystemSettings } from './system_settings';

export const systemSettings: SystemSettings & { opened: number; exists: boolean; reset(): void } = {
  opened: 0,
  exists: true,
  async open() {
    if (systemSettings.exists) systemSettings.opened += 1;
    return systemSettings.exists;
  },
  reset() {
    systemSettings.opened = 0;
    systemSettings.exists = true;
  },
};
