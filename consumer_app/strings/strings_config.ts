import type { ukStrings } from './uk';

type Texts<T> = T extends string
  ? string
  : T extends readonly string[]
    ? readonly string[]
    : { readonly [K in keyof T]: Texts<T[K]> };

/** The texts of a region that are needed at launch, grouped by where they are shown. */
export type StringsConfig = Texts<typeof ukStrings>;
