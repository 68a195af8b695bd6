import { attempt } from '../../guarded.ts';
import type { AdPlacement } from './AdPlacement.ts';

/** How to show an ad: at once, after calling `load`, or when it has loaded by itself. */
export type StartMode = 'show' | 'load' | 'wait';

interface ShowableAd {
  show(): unknown;
  destroy(): void;
  load?(): unknown;
  onLoad?(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
}

/**
 * Shows an ad, unless another one has replaced it while it was loading. Calls `onError` at most once, even if the
 * runtime reports an error several times.
 */
export function showAd<Ad extends ShowableAd>(
  ad: Ad,
  placement: AdPlacement<Ad>,
  startMode: StartMode,
  onError: (error: unknown) => void,
): void {
  let hasFailed = false;
  const failOnce = (error: unknown): void => {
    if (hasFailed) return;
    hasFailed = true;
    onError(error);
  };
  const show = (): void => {
    if (placement.holds(ad)) attempt(() => ad.show(), failOnce);
  };

  ad.onError(failOnce);
  if (startMode === 'wait') ad.onLoad?.(show);
  else if (startMode === 'load') attempt(() => ad.load?.(), failOnce, show);
  else show();
}
