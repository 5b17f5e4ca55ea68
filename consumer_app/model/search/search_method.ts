/** How a search was started, for analytics. */
export enum SearchMethod {
  SearchBar = 'SearchMethod.SearchBar',
  Tile = 'SearchMethod.Tile',
  Menu = 'SearchMethod.Menu',
  AppRoute = 'SearchMethod.AppRoute',
}
