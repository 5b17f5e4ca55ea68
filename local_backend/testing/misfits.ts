interface Model {
  fromJson(json: unknown): object;
}

/** One of the app's models, or one for each part of an answer that has none for the whole. */
export type Reader = Model | Readonly<Record<string, Model | readonly [Model]>>;

const isModel = (reader: Reader): reader is Model => typeof reader === 'function';

/** Every place in an answer that the app could not read, or that its model does not know. */
export function misfits(answer: unknown, reader: Reader, path: string): string[] {
  if (isModel(reader)) return misfitsOf(answer, reader, path);
  const parts = Object.entries(answer as Record<string, unknown>);
  return Object.entries(reader).flatMap(([key, model]) => {
    const [, part] = parts.find(([name]) => name === key) ?? [];
    const place = `${path} ${key}`;
    if (part === undefined) return [`${place} is missing`];
    if (!Array.isArray(model)) return misfitsOf(part, model as Model, place);
    return (part as unknown[]).flatMap((entry, index) =>
      misfitsOf(entry, (model as readonly [Model])[0], `${place}.${index}`),
    );
  });
}

function misfitsOf(json: unknown, model: Model, path: string): string[] {
  try {
    return unknownKeys(json, JSON.parse(JSON.stringify(model.fromJson(json))), path);
  } catch (error) {
    return [`${path}: ${String(error)}`];
  }
}

/** What the answer holds beyond what was read of it. */
function unknownKeys(answer: unknown, read: unknown, path: string): string[] {
  if (typeof answer !== 'object' || answer === null) return [];
  return Object.entries(answer).flatMap(([key, value]) =>
    typeof read === 'object' && read !== null && key in read
      ? unknownKeys(value, (read as Record<string, unknown>)[key], `${path}.${key}`)
      : [`${path}.${key} is unknown`],
  );
}
