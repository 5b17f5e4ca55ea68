/** How much the customer likes a wine style. */
export enum StylePreference {
  love = 'StylePreference.love',
  like = 'StylePreference.like',
  hate = 'StylePreference.hate',
  notSure = 'StylePreference.notSure',
}

/** A level that describes how much the customer knows about wine, how much they drink, or how much they spend. */
export enum ProfilePreference {
  high = 'ProfilePreference.high',
  medium = 'ProfilePreference.medium',
  low = 'ProfilePreference.low',
  none = 'ProfilePreference.none',
}

/** Whether the customer prefers `classic` wines, such as those from the Old World, or `modern` ones. */
export enum VariantPreference {
  classic = 'VariantPreference.classic',
  modern = 'VariantPreference.modern',
  unsure = 'VariantPreference.unsure',
  both = 'VariantPreference.both',
}

export enum AdventurePreference {
  safe = 'AdventurePreference.safe',
  comfortZone = 'AdventurePreference.comfortZone',
  tryNew = 'AdventurePreference.tryNew',
  adventurous = 'AdventurePreference.adventurous',
}

export enum CategoryPreference {
  all = 'CategoryPreference.all',
  red = 'CategoryPreference.red',
  white = 'CategoryPreference.white',
}

const styleScores = {
  [StylePreference.love]: 2,
  [StylePreference.like]: 1,
  [StylePreference.hate]: -1,
  [StylePreference.notSure]: 0,
};

const grades = {
  [ProfilePreference.high]: 'HIGH',
  [ProfilePreference.medium]: 'MEDIUM',
  [ProfilePreference.low]: 'LOW',
  [ProfilePreference.none]: 'NONE',
};

const variants = {
  [VariantPreference.classic]: 'CLASSIC',
  [VariantPreference.modern]: 'MODERN',
  [VariantPreference.unsure]: 'DONT_KNOW',
  [VariantPreference.both]: 'BOTH',
};

const adventures = {
  [AdventurePreference.safe]: 'SAFE',
  [AdventurePreference.comfortZone]: 'COMFORT_ZONE',
  [AdventurePreference.tryNew]: 'TRY_NEW',
  [AdventurePreference.adventurous]: 'ADVENTUROUS',
};

const categories = {
  [CategoryPreference.all]: 'BOTH',
  [CategoryPreference.red]: 'RED',
  [CategoryPreference.white]: 'WHITE',
};

type BackEndValues<M extends string, F> = Readonly<Record<M, F>>;

const createParser = <M extends string, F>(values: BackEndValues<M, F>) => {
  const members = new Map(
    Object.entries(values).map(([member, value]) => [value as F, member as M]),
  );
  return (value: F | undefined): M | undefined => value && members.get(value);
};

export const stylePreferenceToScore = (preference: StylePreference): number =>
  styleScores[preference];

export const profilePreferenceToString = (preference: ProfilePreference): string =>
  grades[preference];
export const stringToProfilePreference = createParser<ProfilePreference, string>(grades);

export const variantPreferenceToString = (preference: VariantPreference): string =>
  variants[preference];
export const stringToVariantPreference = createParser<VariantPreference, string>(variants);

export const categoryPreferenceToString = (preference: CategoryPreference): string =>
  categories[preference];
export const stringToCategoryPreference = createParser<CategoryPreference, string>(categories);

/** Returns `undefined` for an invalid score. */
export const scoreToStylePreference = (score: number | undefined): StylePreference | undefined =>
  Object.values(StylePreference).find((preference) => styleScores[preference] === score);

const allBackEndValues: Readonly<Record<string, string | number>> = {
  ...styleScores,
  ...grades,
  ...variants,
  ...adventures,
};

/**
 * Returns the text that the device stores for an answer in the quiz. For most preferences, this is the back end's
 * value, such as "HIGH".
 */
export const answerText = (value: string | number): string =>
  String(allBackEndValues[value] ?? value);
