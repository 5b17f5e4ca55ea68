import type { SystemSettings } from './system_settings';

/** Browsers let no page open theirs. */
export const systemSettings: SystemSettings = { open: async () => false };
