import { attempt } from '../../guarded.ts';

/** How an ad comes onto the screen: at once, after it was told to load, or when it has loaded by itself. */
export type Start = 'show' | 'load' | 'wait';

interface Presentable {
  show(): unknown;
  load?(): unknown;
  onLoad?(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
}

/**
 * Brings an ad onto the screen, if the runtime has made one. A failure is told once, however many ways the runtime
 * has to report it.
 */
export function present(ad: Presentable | undefined, start: Start, failed: (error: unknown) => void): void {
  if (!ad) {
    failed('none was made');
    return;
  }
  let hasFailed = false;
  const fail = (error: unknown): void => {
    if (hasFailed) return;
    hasFailed = true;
    failed(error);
  };
  const show = (): void => attempt(() => ad.show(), fail);

  ad.onError(fail);
  if (start === 'wait') ad.onLoad?.(show);
  else if (start === 'load') attempt(() => ad.load?.(), fail, show);
  else show();
}
