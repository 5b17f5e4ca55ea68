interface Model {
  fromJson(json: unknown): object;
}

/**
 * The app's models that parse a response: one for the whole response, or one for each key to check. `[Model]` stands
 * for a list of records.
 */
export type Reader = Model | Readonly<Record<string, Model | readonly [Model]>>;

const isModel = (reader: Reader): reader is Model => typeof reader === 'function';

/**
 * Returns the differences between a response and the app's models: values that are missing, can't be parsed, or aren't
 * in the model.
 */
export function schemaMismatches(answer: unknown, reader: Reader, path: string): string[] {
  if (isModel(reader)) return mismatchesOf(answer, reader, path);
  const parts = Object.entries(answer as Record<string, unknown>);
  return Object.entries(reader).flatMap(([key, model]) => {
    const [, part] = parts.find(([name]) => name === key) ?? [];
    const place = `${path} ${key}`;
    if (part === undefined) return [`${place} is missing`];
    if (!Array.isArray(model)) return mismatchesOf(part, model as Model, place);
    return (part as unknown[]).flatMap((entry, index) =>
      mismatchesOf(entry, (model as readonly [Model])[0], `${place}.${index}`),
    );
  });
}

function mismatchesOf(json: unknown, model: Model, path: string): string[] {
  try {
    return unknownKeys(json, JSON.parse(JSON.stringify(model.fromJson(json))), path);
  } catch (error) {
    return [`${path}: ${String(error)}`];
  }
}

/** Returns the paths of keys that are in the response, but not in the parsed record. */
function unknownKeys(answer: unknown, read: unknown, path: string): string[] {
  if (typeof answer !== 'object' || answer === null) return [];
  return Object.entries(answer).flatMap(([key, value]) =>
    typeof read === 'object' && read !== null && key in read
      ? unknownKeys(value, (read as Record<string, unknown>)[key], `${path}.${key}`)
      : [`${path}.${key} is unknown`],
  );
}
