import { localIsoText } from './date_text.ts';

/** Parses a JSON value. Throws if the value has the wrong type. */
export type Reader<T> = (value: unknown) => T;

class JsonTypeError extends Error {
  override readonly name = 'JsonTypeError';

  constructor(expected: string, value: unknown) {
    super(`Expected ${expected} but found ${value === null ? 'null' : typeof value}`);
  }
}

export const int: Reader<number> = (value) => {
  if (Number.isInteger(value)) return value as number;
  throw new JsonTypeError('a whole number', value);
};

export const num: Reader<number> = (value) => {
  if (typeof value === 'number') return value;
  throw new JsonTypeError('a number', value);
};

export const text: Reader<string> = (value) => {
  if (typeof value === 'string') return value;
  throw new JsonTypeError('a text', value);
};

export const flag: Reader<boolean> = (value) => {
  if (typeof value === 'boolean') return value;
  throw new JsonTypeError('true or false', value);
};

const latestMillisecond = 8_640_000_000_000_000;

/** Parses a date, which the back end sends in milliseconds since 1970. */
export const date: Reader<Date> = (value) => {
  const milliseconds = int(value);
  if (Math.abs(milliseconds) <= latestMillisecond) return new Date(milliseconds);
  throw new JsonTypeError('a date', value);
};

export const anything: Reader<unknown> = (value) => value;

export type JsonObject = Record<string, unknown>;

export const object: Reader<JsonObject> = (value) => {
  if (typeof value === 'object' && value !== null && !Array.isArray(value)) {
    return value as JsonObject;
  }
  throw new JsonTypeError('an object', value);
};

/** Parses a list. Throws if `read` throws for an item, as most readers do for null. */
export const list =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) => {
    if (!Array.isArray(value)) throw new JsonTypeError('a list', value);
    return value.map(read);
  };

/** Parses a list in which items can be null. They become `undefined`, so that the others keep their positions. */
export const sparseList = <T>(read: Reader<T>): Reader<(T | undefined)[]> =>
  list((value) => (value === null ? undefined : read(value)));

export const optional = <T>(read: Reader<T>, value: unknown): T | undefined =>
  value === undefined || value === null ? undefined : read(value);

type FieldReaders = Readonly<Record<string, Reader<unknown>>>;

type ReadValues<F> = { -readonly [K in keyof F]?: F[K] extends Reader<infer T> ? T : never };

interface JsonModel {
  /**
   * Returns the record as JSON, with all keys in their declared order. Missing values are null, and dates are local ISO
   * 8601 texts.
   */
  toJson(): JsonObject;
}

interface ModelClass<V, M> {
  new (values?: V): M;
  fromJson<R>(this: new () => R, json: unknown): R;
  /** Returns a base class with the fields of this class and those in `readers`. */
  with<W, R, F extends FieldReaders>(
    this: new (values?: W) => R,
    readers: F,
  ): ModelClass<W & ReadValues<F>, R & ReadValues<F>>;
}

type JsonModelClass<V> = ModelClass<V, V & JsonModel>;

const sameName = (name: string) => name;

/**
 * Returns the base class of a JSON record: `class Customer extends jsonModel({ id: int }) {}`. Missing keys and null
 * become `undefined`, and unknown keys are ignored. A value of the wrong type fails the whole record, so that no
 * customer sees a wrong price.
 */
export const jsonModel = <F extends FieldReaders>(
  readers: F,
  /** Converts a field's name to the back end's key. Set this if they differ. */
  keyOf = sameName,
): JsonModelClass<ReadValues<F>> =>
  modelClass(readers, class {}, keyOf) as unknown as JsonModelClass<ReadValues<F>>;

function modelClass(
  readers: FieldReaders,
  Base: new (values?: object) => object,
  keyOf: (name: string) => string,
) {
  const names = Object.keys(readers);
  const keys = names.map(keyOf);
  const readersInOrder = Object.values(readers);
  const absentValues = Object.fromEntries(names.map((name) => [name, undefined]));

  return class Model extends Base {
    constructor(values?: object) {
      super();
      // Set all keys in one call: up to sixty single assignments take several times as long.
      Object.assign(this, absentValues, values);
    }

    static fromJson<M>(this: new () => M, json: unknown): M {
      const source = object(json);
      const model = new this() as JsonObject;
      keys.forEach((key, index) => {
        const value = source[key];
        if (value !== undefined && value !== null)
          model[names[index]!] = readersInOrder[index]!(value);
      });
      return model as M;
    }

    static with(this: new () => object, more: FieldReaders) {
      return modelClass({ ...readers, ...more }, this, keyOf);
    }

    toJson(): JsonObject {
      return Object.fromEntries(
        keys.map((key, index) => {
          const value = (this as JsonObject)[names[index]!];
          return [key, value instanceof Date ? localIsoText(value) : (value ?? null)];
        }),
      );
    }

    /** Called by `JSON.stringify`, also for nested records. */
    toJSON(): JsonObject {
      return this.toJson();
    }
  };
}

/**
 * Parses a nested record. Takes a function that returns the class, so that two classes can contain each other. For one
 * of them, declare the type of the reader, such as `Reader<Product>`: TypeScript can't infer both types.
 */
export const record =
  <M>(model: () => new () => M): Reader<M> =>
  (value) =>
    (model() as unknown as { fromJson(json: unknown): M }).fromJson(value);
