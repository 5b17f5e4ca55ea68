interface Model {
  fromJson(json: unknown): object;
}

/**
 * The model that parses the whole response, or a model for each key to check. `[Model]` stands for a list of records.
 */
export type ResponseModel = Model | Readonly<Record<string, Model | readonly [Model]>>;

const isModel = (responseModel: ResponseModel): responseModel is Model =>
  typeof responseModel === 'function';

/**
 * Returns the differences between a response and the app's models: records that are missing, and values that can't be
 * parsed or aren't in the model.
 */
export function schemaMismatches(
  response: unknown,
  responseModel: ResponseModel,
  path: string,
): string[] {
  if (isModel(responseModel)) return mismatchesOf(response, responseModel, path);
  const parts = Object.entries(response as Record<string, unknown>);
  return Object.entries(responseModel).flatMap(([key, model]) => {
    const [, part] = parts.find(([name]) => name === key) ?? [];
    const partPath = `${path} ${key}`;
    if (part === undefined) return [`${partPath} is missing`];
    if (!Array.isArray(model)) return mismatchesOf(part, model as Model, partPath);
    return (part as unknown[]).flatMap((entry, index) =>
      mismatchesOf(entry, (model as readonly [Model])[0], `${partPath}.${index}`),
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

/** Returns an error message for each key that is in the response, but not in the parsed record. */
function unknownKeys(response: unknown, parsed: unknown, path: string): string[] {
  if (typeof response !== 'object' || response === null) return [];
  return Object.entries(response).flatMap(([key, value]) =>
    typeof parsed === 'object' && parsed !== null && key in parsed
      ? unknownKeys(value, (parsed as Record<string, unknown>)[key], `${path}.${key}`)
      : [`${path}.${key} is unknown`],
  );
}
