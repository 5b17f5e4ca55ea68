import type { NativeChannel } from './native_channel';

export const nativeChannel: NativeChannel = { setHandler: () => () => {} };
