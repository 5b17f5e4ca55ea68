/** An entry of a drop-down list. */
export interface Choice<T> {
  readonly value: T;
  readonly text: string;
}
