export enum SearchType {
  Wine = 'SearchType.Wine',
  Case = 'SearchType.Case',
  Maker = 'SearchType.Maker',
  Sorvin = 'SearchType.Sorvin',
  Group = 'SearchType.Group',
  Post = 'SearchType.Post',
  Other = 'SearchType.Other',
  Any = 'SearchType.Any',
}

/** The names of the search types in the URLs of the banners above search results. */
export const searchTypeStrings: Readonly<Record<SearchType, string>> = {
  [SearchType.Wine]: 'wine',
  [SearchType.Case]: 'case',
  [SearchType.Maker]: 'maker',
  [SearchType.Sorvin]: 'sorvin',
  [SearchType.Group]: 'group',
  [SearchType.Post]: 'post',
  [SearchType.Other]: 'other',
  [SearchType.Any]: 'any',
};
