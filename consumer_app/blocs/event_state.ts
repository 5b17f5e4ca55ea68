/** The progress of one of a bloc's operations. */
export enum EventState {
  inactive = 'EventState.inactive',
  active = 'EventState.active',
  success = 'EventState.success',
  failure = 'EventState.failure',
}
