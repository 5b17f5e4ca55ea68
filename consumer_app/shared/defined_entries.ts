export const definedEntries = (values: object): [string, unknown][] =>
  Object.entries(values).filter(([, value]) => value !== undefined);

/** Takes over what has a value. All else stays as it is. */
export const assignDefined = <T extends object>(target: T, ...sources: object[]): T =>
  Object.assign(target, Object.fromEntries(sources.flatMap(definedEntries)));
