import type { SystemSettings } from './system_settings';

/** Browsers don't let a web page open their settings. */
export const systemSettings: SystemSettings = { open: async () => false };
