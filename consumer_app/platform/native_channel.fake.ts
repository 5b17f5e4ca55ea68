import type { CallHandler, NativeChannel } from './native_channel';

interface NativeChannelFake extends NativeChannel {
  /** A call from the native side; gives the app's answer, or nothing when nobody answers. */
  call(method: string, argument?: unknown): unknown;
  reset(): void;
}

let current: CallHandler | undefined;

export const nativeChannel: NativeChannelFake = {
  answer(handler) {
    current = handler;
    return () => {
      if (current === handler) current = undefined;
    };
  },
  call: (method, argument) => current?.(method, argument),
  reset() {
    current = undefined;
  },
};
