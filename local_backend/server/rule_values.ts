import { refused, Refusal } from './backend_response.ts';

/** In milliseconds. */
export const longestDelay = 10 * 60 * 1000;

export function isWhole(value: unknown, least: number, most: number): value is number {
  return Number.isInteger(value) && Number(value) >= least && Number(value) <= most;
}

/** Refuses a request to `_control/…` with this message, because one of its values is invalid. */
export function refuse(message: string): never {
  throw new Refusal(refused(400, message));
}
