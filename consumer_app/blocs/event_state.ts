/** The progress of one operation of a bloc, such as sending the answers of a quiz. */
export enum EventState {
  inactive = 'EventState.inactive',
  active = 'EventState.active',
  success = 'EventState.success',
  failure = 'EventState.failure',
}
