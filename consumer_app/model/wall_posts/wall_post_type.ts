/** The type of a wall, by its owner. */
export enum WallPostType {
  product = 'WallPostType.product',
  maker = 'WallPostType.maker',
  customer = 'WallPostType.customer',
  group = 'WallPostType.group',
  /** The wall of a group deal. */
  pitch = 'WallPostType.pitch',
}

/** The back end's names for the types of wall. */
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
