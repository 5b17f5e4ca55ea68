/** Phones read the rows of a list in the order in which they stand. */
export { KeptPlace as ListCell } from './kept_place';
