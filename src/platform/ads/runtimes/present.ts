import { attempt } from '../../guarded.ts';
import type { AdPlacement } from './AdPlacement.ts';

/** How an ad comes onto the screen: at once, after it was told to load, or when it has loaded by itself. */
export type Start = 'show' | 'load' | 'wait';

interface Presentable {
  show(): unknown;
  destroy(): void;
  load?(): unknown;
  onLoad?(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
}

/**
 * Brings the ad of a place onto the screen, if the runtime has made one and it is still wanted when it has loaded. A
 * failure is told once, however many ways the runtime has to report it.
 */
export function present<Ad extends Presentable>(
  ad: Ad | undefined,
  place: AdPlacement<Ad>,
  start: Start,
  failed: (error: unknown) => void,
): void {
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
  const show = (): void => {
    if (place.holds(ad)) attempt(() => ad.show(), fail);
  };

  ad.onError(fail);
  if (start === 'wait') ad.onLoad?.(show);
  else if (start === 'load') attempt(() => ad.load?.(), fail, show);
  else show();
}
