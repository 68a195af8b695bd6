import { Handler } from '#engine';

/** How a request ended: 0 is success, what else there is stands with the request. */
export interface Outcome {
  readonly code: number;
}

export type OnOutcome = (outcome: Outcome) => void;

/** Tells a caller how its request ended, if it gave both itself and a callback. */
export function notify(
  caller: object | null | undefined,
  callback: OnOutcome | null | undefined,
  code: number,
): void {
  if (caller && callback) Handler.create(caller, callback).runWith({ code });
}
