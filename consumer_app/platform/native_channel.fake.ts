import type { CallHandler, NativeChannel } from './native_channel';

interface NativeChannelFake extends NativeChannel {
  /** Simulates a call from native code. Returns the handler's result, or `undefined` without a handler. */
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
