import { BlocState } from './bloc_event_state_base';

type StateClass<V> = new (values?: Partial<V>) => BlocState & V;

/**
 * The base class of a state with these values, each named once with what it is unless given:
 * `class ReviewState extends blocState({ isFetching: false, review: absent<Review>() }) {}`.
 * States that share values spread them: `blocState({ ...networkValues, isSent: false })`.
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

/** Where views read everything from the bloc's fields, a state only tells them that something has changed there. */
export class FieldsChanged extends BlocState {}

/** For a value that a state need not have. */
export const absent = <T>(): T | undefined => undefined;
