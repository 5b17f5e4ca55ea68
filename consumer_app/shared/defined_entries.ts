export const definedEntries = (values: object): [string, unknown][] =>
  Object.entries(values).filter(([, value]) => value !== undefined);

/** Like `Object.assign`, but skips values that are `undefined`. */
export const assignDefined = <T extends object>(target: T, ...sources: object[]): T =>
  Object.assign(target, Object.fromEntries(sources.flatMap(definedEntries)));
