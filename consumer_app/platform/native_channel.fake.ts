import type { CallHandler, NativeChannel } from './native_channel';

interface NativeChannelFake extends NativeChannel {
  /** Simulates a call from native code. Returns the handler's result, or `undefined` without a handler. */
  call(method: string, argument?: unknown): unknown;
  reset(): void;
}

let currentHandler: CallHandler | undefined;

export const nativeChannel: NativeChannelFake = {
  setHandler(handler) {
    currentHandler = handler;
    return () => {
      if (currentHandler === handler) currentHandler = undefined;
    };
  },
  call: (method, argument) => currentHandler?.(method, argument),
  reset() {
    currentHandler = undefined;
  },
};
