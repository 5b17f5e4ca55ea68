/** Where one of a bloc's operations stands. */
export enum EventState {
  inactive = 'EventState.inactive',
  active = 'EventState.active',
  success = 'EventState.success',
  failure = 'EventState.failure',
}
