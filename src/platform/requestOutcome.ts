import { Handler } from '#engine';

/** The result of a request. Code 0 means success; the other codes depend on the request. */
export interface RequestOutcome {
  readonly code: number;
}

export type OnRequestOutcome = (outcome: RequestOutcome) => void;

/** Passes the result of a request to its caller. Does nothing if the caller or the callback is missing. */
export function notifyCaller(
  caller: object | null | undefined,
  callback: OnRequestOutcome | null | undefined,
  code: number,
): void {
  if (caller && callback) Handler.create(caller, callback).runWith({ code });
}
