import { BlocState } from './bloc_event_state_base';

type StateClass<V> = new (values?: Partial<V>) => BlocState & V;

/**
 * Returns a base class for a state, whose fields have these default values:
 * `class ReviewState extends blocState({ isFetching: false, review: absent<Review>() }) {}`.
 * To use the same fields in several states, spread them: `blocState({ ...networkValues, isSent: false })`.
 */
export function blocState<V extends object>(defaults: V): StateClass<V> {
  return class extends BlocState {
    constructor(values: Partial<V> = {}) {
      super();
      Object.assign(this, defaults);
      for (const [name, value] of Object.entries(values)) {
        if (value !== undefined) (this as Record<string, unknown>)[name] = value;
      }
    }
  } as StateClass<V>;
}

/**
 * Notifies views that fields of the bloc have changed. For blocs whose views read these fields instead of the state.
 */
export class FieldsChanged extends BlocState {}

/** Declares a value that is `undefined` by default. */
export const absent = <T>(): T | undefined => undefined;
