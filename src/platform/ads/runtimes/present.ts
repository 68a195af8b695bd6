/** How an ad comes onto the screen: at once, after it was told to load, or when it has loaded by itself. */
export type Start = 'show' | 'load' | 'wait';

interface Presentable {
  show(): unknown;
  load?(): unknown;
  onLoad?(listener: () => void): void;
  onError?(listener: (error: unknown) => void): void;
}

/** Brings an ad onto the screen. A failure is told once, however many ways the runtime has to report it. */
export function present(ad: Presentable, start: Start, failed: (error: unknown) => void): void {
  let hasFailed = false;
  const fail = (error: unknown): void => {
    if (hasFailed) return;
    hasFailed = true;
    failed(error);
  };
  const show = (): void => whenDone(ad.show(), () => {}, fail);

  ad.onError?.(fail);
  if (start === 'wait') ad.onLoad?.(show);
  else if (start === 'load') whenDone(ad.load?.(), show, fail);
  else show();
}

/** A runtime's operation gives a promise, or nothing where only the listeners tell. */
export function whenDone(result: unknown, done: () => void, failed: (error: unknown) => void): void {
  Promise.resolve(result).then(done, failed);
}
