/** The state of one operation, for blocs that run several at once. */
export enum EventState {
  inactive = 'EventState.inactive',
  active = 'EventState.active',
  success = 'EventState.success',
  failure = 'EventState.failure',
}
