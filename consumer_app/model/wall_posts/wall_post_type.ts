/** Whose wall it is. */
export enum WallPostType {
  product = 'WallPostType.product',
  maker = 'WallPostType.maker',
  customer = 'WallPostType.customer',
  group = 'WallPostType.group',
  /** A group deal. */
  pitch = 'WallPostType.pitch',
}

/** How the back end calls each of them. */
export const wallPostTypeMapping: Readonly<Record<WallPostType, string>> = {
  [WallPostType.product]: 'product',
  [WallPostType.maker]: 'winemaker',
  [WallPostType.customer]: 'customer',
  [WallPostType.group]: 'group',
  [WallPostType.pitch]: 'pitch',
};

export const wallPostTypeReverseMapping: ReadonlyMap<string | undefined, WallPostType> = new Map(
  Object.values(WallPostType).map((type) => [wallPostTypeMapping[type], type]),
);
